using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Bars;

/// <summary>A bar that only leads back.</summary>
/// <param name="source">The screen on which it is shown, for the statistics.</param>
public sealed class BackOnlyBottomBar(string source, ApplicationNavigation applicationNavigation, AnalyticsManager analytics)
{
    public void BackClicked()
    {
        analytics.Send(analytics.GamePreparationEvents.LobbyClickEvent(GamePreparationEvents.LobbyClick.Back, source));
        applicationNavigation.GoBack();
    }
}

public sealed class BackOnlyBottomBarPresenter : PanelBase<BackOnlyBottomBar>
{
    [SceneField] BarButton _back = null!;

    protected override void BindModel() => DisposeOnUnbind(_back.Subscribe(Model.BackClicked));
}
