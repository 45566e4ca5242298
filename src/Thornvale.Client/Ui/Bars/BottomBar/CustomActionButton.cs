using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Bars;

/// <summary>A button of a <see cref="CustomActionBottomBar"/>.</summary>
public sealed class CustomActionButton : Component
{
    [SceneField] GenericActionButton _button = null!;
    [SceneField] FreeUseBadge _freeUses = null!;

    /// <param name="isOff">A lesson points at another one.</param>
    public void Show(CustomButton? button, bool isOff)
    {
        Object.SetActive(button is { Config.Visible: true });
        if (button == null) return;
        _button.Setup(button.Config, shouldShowIconGroup: button.FreeUses == null);
        _button.Interactable &= !isOff;
        _freeUses.Refresh(button.FreeUses != null, button.FreeUses);
    }

    public IDisposable Subscribe(CustomButton button) => _button.Subscribe(button.OnExecute, button.OnDisabled);
}
