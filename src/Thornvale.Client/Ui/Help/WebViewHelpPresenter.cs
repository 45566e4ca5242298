using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Core.Shared;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Client.Ui.Help;

/// <summary>Shows the model's page.</summary>
public sealed class WebViewHelpPresenter : PanelCanvas<WebViewHelpPanel>, IWindowOptions
{
    [SceneField] WindowFrame _frame = null!;
    [SceneField] SignButton _back = null!;
    [SceneField] HelpPageView _page = null!;
    [Inject] AnalyticsManager _analyticsManager = null!;
    [Inject] SignalBus _signalBus = null!;

    public bool UseCurtain => true;
    public bool HideParentWindow => false;
    public bool CanDefaultClose => true;
    public bool TransparentCurtain => false;

    protected override void BindModel()
    {
        var model = Model;
        _frame.TitleIds = $"webcontent.header.{model.ContentName.ToLowerInvariant()}";
        _frame.CloseClicked += model.Close;
        model.PageChanged += Load;
        DisposeOnUnbind(new GenericDisposable(() =>
        {
            _frame.CloseClicked -= model.Close;
            model.PageChanged -= Load;
            Report(HelpEvents.HelpAction.Close, model);
        }));
        DisposeOnUnbind(_back.Subscribe(model.TurnBack));
        DisposeOnUnbind(_signalBus.Subscribe<OnGoBackWillBeDisabled>(model.Close)); // afterwards nobody could
        Report(HelpEvents.HelpAction.View, model);
        Load();
    }

    protected override void UnbindModel() => _page.Clear();

    void Report(HelpEvents.HelpAction action, WebViewHelpPanel model) =>
        _analyticsManager.Send(_analyticsManager.HelpEvents.HelpWindowEvent(action, model.ContentName));

    void Load()
    {
        _back.Object.SetActive(Model.CanTurnBack);
        _page.Load(Model.ContentUrl, Model.ContentAnchor, Model.OpenLink, CancelOnUnbind()).Forget();
    }
}
