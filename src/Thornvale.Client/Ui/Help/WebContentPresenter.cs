using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Help;

/// <summary>A round question mark. It hides while it is of no use.</summary>
public sealed class WebContentPresenter : PanelBase<WebContent>
{
    [SceneField] SignButton _button = null!;
    [SceneField] CanvasGroup _canvasGroup = null!;

    protected override void BindModel()
    {
        if (!HasModel) return;
        var model = Model;
        DisposeOnUnbind(_button.Subscribe(model.OpenWebHelp));
        model.InteractableStatusChanged += Show;
        DisposeOnUnbind(new GenericDisposable(() => model.InteractableStatusChanged -= Show));
    }

    void Show(bool interactable) => (_canvasGroup.Interactable, _canvasGroup.Alpha) = (interactable, interactable ? 1 : 0);
}
