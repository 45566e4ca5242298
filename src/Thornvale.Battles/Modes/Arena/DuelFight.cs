using Thornvale.Core.Model.Battle;
using Thornvale.Core.Shared;

namespace Thornvale.Battles.Modes.Arena;

/// <summary>The player's team against another player's. Neither side has boosters.</summary>
public sealed class DuelFight(BattleRun run, BattleModeServices services) : BattleFight(run, services)
{
    Duel Duel => Run.Duel!;

    protected override async Task<Result<BattleInProgress>> Start()
    {
        PanelSettings.Value.BoosterPanelVisibility = Window.BoosterPanelVisibility.HIDE_ALL;
        var started = await Duel.Start(Run.Team);
        if (!started.Success) return new(started.Error);
        if (started.Data!.Background is { Length: > 0 } background) Run.Config.BattlefieldName = background;
        return new(await Services.Loader.Load(Run, Duel.Enemy.DefenseTeam, started.Data, Services.Parameters.CreatePvpBattle(Run.Config)));
    }

    protected override void Begins(BattleInProgress battle) => Duel.Begins?.Invoke(battle);

    protected override async Task<Result<BattleResults>> Report(BattleInProgress battle, BattleStatus result, int seconds, int turns)
    {
        var finished = await Duel.Finish(battle, result);
        return finished.Success
            ? new(new BattleResults(battle.BattleGuid, result) { ElapsedTime = seconds, TurnCount = turns, Prizes = finished.Data!.Prizes, Duel = finished.Data })
            : new(finished.Error);
    }
}
