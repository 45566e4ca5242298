namespace Thornvale.Battles.Modes.Hex;

/// <summary>The battles of the dungeons, which are open at times only.</summary>
public sealed class DungeonBattleMode(BattleModeServices services, HexBattleServices hex, IServerClock clock)
    : HexBattleMode(ApplicationFeatures.DUNGEON_BATTLE, BattleType.DUNGEON, services, hex)
{
    protected override Task<bool> MayStart(BattleRun run, int battles)
    {
        if (Services.Gamestate.NormalRegions.GetRegion(run.HexMapId)?.IsOpened(clock.CurrentServerTime) == true) return base.MayStart(run, battles);
        Services.Input.Warn("regions.dust_rift_timeout_closed.toast");
        return Task.FromResult(false);
    }
}
