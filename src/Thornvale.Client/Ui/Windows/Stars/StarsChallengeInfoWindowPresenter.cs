using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

public sealed class StarsChallengeInfoWindowPresenter : WindowPresenter<StarsChallengeInfoWindow>
{
    [SceneField] LocalizableText[] _descriptions = null!;
    [SceneField] RectTransform _closeTarget = null!;
    [Inject] AnalyticsManager _analytics = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;

    protected override void Close() => Model.CloseAction();

    protected override void BindModel()
    {
        base.BindModel();
        foreach (var (description, (key, turns)) in _descriptions.Zip(Model.StarDescriptions))
        {
            description.SetParameters([turns]);
            description.IDS = key;
        }
    }

    public override async Task Show(IPresenter? previous, CancellationToken cancel)
    {
        Report(HelpEvents.HelpAction.View);
        await base.Show(previous, cancel);
        if (!cancel.IsCancellationRequested && Model.HintCloseButton)
            TutorialHandPointerHelper.ShowHand(_widgetOverlay, _closeTarget, TutorialHandPointerHelper.BOTTOM_LEFT_TO_CENTER);
    }

    public override Task Hide(IPresenter? next, CancellationToken cancel)
    {
        Report(HelpEvents.HelpAction.Close);
        if (HasModel && Model.HintCloseButton) TutorialHandPointerHelper.HideHand(_widgetOverlay);
        return base.Hide(next, cancel);
    }

    void Report(HelpEvents.HelpAction action) => _analytics.Send(_analytics.HelpEvents.WebContentEvent(action, WebViewHelpContent.BATTLE));
}
