using System.Numerics;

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
            if (_widgets.GetValueOrDefault(widgetName) != sceneObject) return; // it was removed, and another one may have taken the name
            _widgets.Remove(widgetName);
            sceneObject.Destroy();
        });
    }

    public SceneObject? GetWidget(string widgetName) => _widgets.GetValueOrDefault(widgetName);
    public T? GetWidget<T>(string widgetName) where T : Component => GetWidget(widgetName)?.Get<T>();

    public Vector2 WorldToAnchored(Vector2 world) => _container.ToLocal(world);

    /// <summary>Tells where the middle of something elsewhere on the screen is, or was when it is gone.</summary>
    public Func<Vector2> Follow(RectTransform rectangle)
    {
        var last = Vector2.Zero;
        return () => rectangle.Object.Destroyed ? last : last = WorldToAnchored(AveragePosition(rectangle));
    }

    public static Vector2 AveragePosition(RectTransform rectangle)
    {
        var box = rectangle.Local;
        return rectangle.ToWorld(box.Center);
    }
}
