using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Sparks where the player clicks, on every screen.</summary>
public sealed class ClickerPanelRoot : RootElementBase, IUpdate
{
    const string Pointer = "ClickerPointer";
    [SceneField] ParticleEmitter _clickerPointer = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    bool _wasDown;

    public override Task Load()
    {
        DisposeOnUnload(_widgetOverlay.Register(Pointer, _clickerPointer.Object));
        return Task.CompletedTask;
    }

    public void Update(float dt)
    {
        bool began = Game.Input.IsDown && !_wasDown;
        _wasDown = Game.Input.IsDown;
        if (!began || _widgetOverlay.GetWidget(Pointer) is not { } pointer) return;
        pointer.SetActive(true);
        pointer.Rect.AnchoredPosition = _widgetOverlay.WorldToAnchored(Game.Input.Position);
        _clickerPointer.Play();
    }
}
