using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Help;

/// <summary>The librarian shows the model's page, whose title hangs above it.</summary>
public sealed class WebViewHelpPresenter : PanelCanvas<WebViewHelpPanel>, IWindowOptions
{
    [SceneField] WindowFrame _frame = null!;
    [SceneField] SignButton _back = null!;
    [SceneField] HelpPageView _page = null!;
    [SceneField] ImageFromBundle2 _sign = null!;
    [Inject] AnalyticsManager _analyticsManager = null!;
    [Inject] SignalBus _signalBus = null!;

    public bool UseCurtain => true;
    public bool HideParentWindow => false;
    public bool CanDefaultClose => true;
    public bool TransparentCurtain => false;

    protected override void BindModel()
    {
        var model = Model;
        (_frame.Title, _frame.TitleIds) = ("", $"webcontent.header.{model.ContentName.ToLowerInvariant()}");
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

    void Load() => Show(Model).Forget();

    async Task Show(WebViewHelpPanel model)
    {
        _back.Object.SetActive(model.CanTurnBack);
        _sign.Setup(model.Sign);
        var blocks = await _page.Load(model.ContentUrl, model.ContentAnchor, link => model.OpenLink(link, _page.Below), CancelOnUnbind());
        if (blocks.Count == 0) return;
        foreach (var block in blocks) block.Print();
        if (blocks[0] is { Block: { Kind: HelpBlockKind.TITLE } title } heading)
        {
            (_frame.Title, _frame.TitleIds) = (title.Text, "");
            heading.Object.SetActive(false);
        }
        _page.Begin(model.ContentAnchor, model.ContentBelow);
    }
}
