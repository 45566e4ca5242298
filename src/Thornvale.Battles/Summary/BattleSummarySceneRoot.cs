using Thornvale.Battles.Statistics;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Battles.Summary;

public sealed class BattleSummarySceneRoot : RootElementBase
{
    [SceneField] BattleSummaryPanelPresenter _summary = null!;
    [SceneField] BattleStatsPanelPresenter _statistics = null!;
    [Inject] ExclusivePanelManager _panels = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<BattleSummaryPanel>(_summary));
        DisposeOnUnload(_panels.PresenterMap.Register<BattleStatsPanel>(_statistics));
        return Task.CompletedTask;
    }
}
