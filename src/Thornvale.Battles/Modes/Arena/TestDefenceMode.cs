using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Services.Arena;

namespace Thornvale.Battles.Modes.Arena;

/// <summary>The player tries his own defence: what others would meet. It costs nothing and brings nothing.</summary>
public sealed class TestDefenceMode(BattleModeServices services, PvpArena arena,
    StartTestPvpDefenseArenaBattleMessage start, FinishTestPvpDefenseArenaBattleMessage finish)
    : DuelMode(ApplicationFeatures.TEST_PVP_DEFENSE_ARENA_BATTLE, BattleType.TEST_PVP_DEFENSE_TEAM, services)
{
    protected override bool CanRetry => true;

    protected override void Report(string click) { }

    protected override BattleRun? Prepare(object? parameters)
    {
        if (parameters is not ArenaTestBattleParameters { Enemy: var defence }) return null;
        var (gamestate, config, teams) = (Services.Gamestate, Services.Config, Services.Teams);
        var duel = new Duel(new()
        {
            ProfileInfo = Services.Player.Get(),
            DefenseTeam = defence.Describe(gamestate, config),
            BattlefieldName = arena.Current.DefenseBackground,
        })
        {
            Start = async team =>
            {
                var started = await start.SendAsync(new() { LastUsedTeamId = team.IndexPerType });
                return new(started, new DuelStart("", started.Response.BattleSpecialRules));
            },
            Finish = async (_, _) => new(await finish.SendAsync(new()), new DuelEnd()),
        };
        var arenaBattle = config.PvpBattleConfig.BattleConfig;
        var shared = new BattleConfig { BattleType = BattleType, BattlefieldName = arenaBattle.BattlefieldName, OptimalMoveChance = arenaBattle.OptimalMoveChance };
        return new(duel.CreateBattle(shared, config.CreaturesConfig))
        {
            Title = "team.test_defence", Duel = duel, TeamsOf = BattleType.PVP_OFFENSE,
            Team = teams.GetTeamByIndex(BattleType.PVP_OFFENSE, teams.GetLastUsedTeamIdForBattleType(BattleType.PVP_OFFENSE)).Clone(),
        };
    }

    /// <summary>The summary says it all.</summary>
    protected override object? CreateResultPanel(BattleResults results) => null;
}
