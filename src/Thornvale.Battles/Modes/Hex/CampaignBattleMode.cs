using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Battles.Modes.Hex;

/// <summary>The battles of the campaign.</summary>
public sealed class CampaignBattleMode(BattleModeServices services, HexBattleServices hex) : HexBattleMode(ApplicationFeatures.CAMPAIGN_BATTLE, BattleType.HEX_MAP, services, hex)
{
    /// <summary>The first victory that opens the next region leads on into it.</summary>
    public override Task Continue()
    {
        if (Run is not { Results: { Stars: > 0, SavedTime: 0 } } run || !run.Config.Tags.Contains(BattleHexTag.UnlockRegion) || !OpensNextRegion(run.Difficulty)) return base.Continue();
        Report(GamePreparationEvents.VictoryScreenClick.PROCEED);
        Leave();
        return Services.Navigation.MoveTo(ApplicationFeatures.CUTSCENE, new Client.Contracts.Cutscenes.CutsceneParameters { CutsceneId = $"cutscene_{run.HexMapId}" });
    }

    /// <summary>A region waits for its first visit, and the one before it has had its own.</summary>
    bool OpensNextRegion(Difficulty difficulty)
    {
        var state = Services.Gamestate;
        IEnumerable<Region> known = difficulty switch
        {
            Difficulty.HARD => state.HardRegions,
            Difficulty.BRUTAL => state.BrutalRegions,
            Difficulty.INFERNO => state.InfernoRegions,
            _ => state.NormalRegions,
        };
        var regions = known.Where(region => region.Config != "tutorial").ToArray();
        return regions.Zip(regions.Skip(1)).Any(pair => pair.First is { Unlocked: true, Visited: true } && pair.Second is { Unlocked: true, Visited: false });
    }
}
