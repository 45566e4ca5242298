using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Shows on a squad of the war that is tired, and how much. A tap explains it.</summary>
public sealed class HandicapIcon : Component, IClickable
{
    [SceneField] ImageFromBundle2 _icon = null!;
    [Inject] WindowStack _windowStack = null!;
    int _useCount;

    protected override void Awake() => this.Subscribe(() => _windowStack.Push(new HandicapInfoWindow(_windowStack, _useCount)));

    /// <param name="useCount">How often the squad was attacked.</param>
    public void Setup(int useCount)
    {
        _useCount = useCount;
        Object.SetActive(useCount > 0);
        if (useCount > 0) _icon.Setup(AssetPaths.HandicapIcon(Math.Min(useCount, HandicapInfoWindow.Levels)));
    }
}
