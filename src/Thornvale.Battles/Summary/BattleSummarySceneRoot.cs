using Thornvale.Battles.Outcome;
using Thornvale.Battles.Statistics;

namespace Thornvale.Battles.Summary;

public sealed class BattleSummarySceneRoot : RootElementBase
{
    [SceneField] BattleSummaryPanelPresenter _summary = null!;
    [SceneField] DuelSummaryPanelPresenter _duel = null!;
    [SceneField] BattleStatsPanelPresenter _statistics = null!;
    [Inject] ExclusivePanelManager _panels = null!;

    public override Task Load()
    {
        _panels.Changed += DrawAhead;
        DisposeOnUnload(_panels.PresenterMap.Register<BattleSummaryPanel>(_summary));
        DisposeOnUnload(_panels.PresenterMap.Register<DuelSummaryPanel>(_duel));
        DisposeOnUnload(_panels.PresenterMap.Register<BattleStatsPanel>(_statistics));
        return Task.CompletedTask;
    }

    public override Task Unload()
    {
        _panels.Changed -= DrawAhead;
        return base.Unload();
    }

    /// <summary>The stage of the summary is set while the player looks at the result.</summary>
    void DrawAhead(object? panel)
    {
        if (panel is BattleResultPanel) Image.DrawAhead(_summary.Object);
    }
}
