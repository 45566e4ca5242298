using System.Numerics;
using Thornvale.Core.Shared;
using Thornvale.Stage;

namespace Thornvale.Client.Ui.Framework;

/// <summary>Named widgets that point at things anywhere on the screen, such as tutorial arrows.</summary>
public sealed class WidgetLayer : Component
{
    [SceneField] RectTransform _container = null!;
    readonly Dictionary<string, SceneObject> _widgets = [];

    public IDisposable Register(string widgetName, SceneObject sceneObject)
    {
        _widgets.Add(widgetName, sceneObject);
        sceneObject.SetParent(_container.Object);
        sceneObject.SetActive(false);
        return new GenericDisposable(() =>
        {
            if (_widgets.Remove(widgetName)) sceneObject.Destroy();
        });
    }

    public SceneObject? GetWidget(string widgetName) => _widgets.GetValueOrDefault(widgetName);
    public T? GetWidget<T>(string widgetName) where T : Component => GetWidget(widgetName)?.Get<T>();

    public Vector2 WorldToAnchored(Vector2 world) => _container.ToLocal(world);
    public Vector2 ScreenToAnchored(Vector2 screen) => _container.ToLocal(Game.ToWorld(screen));

    /// <summary>The middle of something elsewhere on the screen.</summary>
    public Vector2 CenterOf(RectTransform rectangle) => WorldToAnchored(AveragePosition(rectangle));

    public static Vector2 AveragePosition(RectTransform rectangle)
    {
        var box = rectangle.Local;
        return rectangle.ToWorld(box.Center);
    }
}
