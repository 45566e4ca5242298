using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Help;

/// <summary>A round question mark. It hides while nobody can go back, since nobody would come back from the help.</summary>
public sealed class WebContentPresenter : PanelBase<WebContent>
{
    [SceneField] SignButton _button = null!;
    [SceneField] CanvasGroup _canvasGroup = null!;
    [Inject] ApplicationNavigation _navigation = null!;

    protected override void BindModel()
    {
        if (!HasModel) return;
        DisposeOnUnbind(_button.Subscribe(Model.OpenWebHelp));
        _navigation.GoBackEnabledChanged += Refresh;
        DisposeOnUnbind(new GenericDisposable(() => _navigation.GoBackEnabledChanged -= Refresh));
        Refresh();
    }

    /// <summary>So slowly that nobody notices a short wait.</summary>
    void Refresh()
    {
        _canvasGroup.BlocksRaycasts = _navigation.GoBackEnabled;
        _canvasGroup.FadeTo(_navigation.GoBackEnabled ? 1 : 0, .3f);
    }
}
