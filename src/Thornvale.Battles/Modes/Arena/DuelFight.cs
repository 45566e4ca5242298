using Thornvale.Battles.Window;

namespace Thornvale.Battles.Modes.Arena;

/// <summary>The player's team against another player's. Boosters come along only in a war, as machines.</summary>
public sealed class DuelFight(BattleRun run, BattleModeServices services) : BattleFight(run, services)
{
    Duel Duel => Run.Duel!;

    protected override async Task<Result<BattleInProgress>> Start()
    {
        var started = await Duel.Start(Run.Team);
        if (!started.Success) return new(started.Error);
        if (started.Data!.Background is { Length: > 0 } background) Run.Config.BattlefieldName = background;
        if (Run.TeamsOf == BattleType.GUILD_WAR) PanelSettings.Value.StartBattleSound = BattlefieldSound.GUILD_WARS;
        else PanelSettings.Value.BoosterPanelVisibility = BoosterPanelVisibility.HIDE_ALL;
        var parameters = Services.Parameters.CreatePvpBattle(Run.Config);
        return new(started.Data.Teams is { } teams
            ? await Services.Loader.Load(Run, teams, parameters)
            : await Services.Loader.Load(Run, Duel.Enemy.DefenseTeam, started.Data, parameters));
    }

    protected override void Begins(BattleInProgress battle) => Duel.Begins?.Invoke(battle);

    public override Task PreBattlefieldActionHandler(IBattleFieldAction action, CancellationToken cancel)
    {
        Duel.Follows?.Invoke(Battle!, action);
        return Task.CompletedTask;
    }

    protected override async Task<Result<BattleResults>> Report(BattleInProgress battle, BattleStatus result, int seconds, int turns)
    {
        var finished = await Duel.Finish(battle, result);
        return finished.Success
            ? new(new BattleResults(battle.BattleGuid, finished.Data!.Result ?? result) { TurnCount = turns, Prizes = finished.Data.Prizes, Duel = finished.Data })
            : new(finished.Error);
    }
}
