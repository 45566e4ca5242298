using Thornvale.Battles.Modes.Arena;
using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Services.Battles;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Teams;
using Thornvale.Core.Rules.GuildWar;

namespace Thornvale.Battles.Modes.GuildWar;

/// <summary>The player tries one of his own squads for the war: as it is now, with any trap. It costs nothing and brings nothing.</summary>
public sealed class GuildWarTestBattleMode(BattleModeServices services, PlayerRoster roster, PracticeMachines machines, GuildWarService war,
    GuildWarTestStartBattleMessage start, GuildWarTestFinishBattleMessage finish)
    : DuelMode(ApplicationFeatures.GUILD_WAR_TEST_BATTLE, BattleType.TEST_DEFENSE_GUILD_WAR_BATTLE, services)
{
    string _trap = "";

    protected override bool CanRetry => true;
    public override IBoosterStock Boosters => machines;

    public override TeamRules Rules { get; } = new()
    {
        Places = Team.GUILD_WAR_HERO_SLOTS, Locks = [CapturingFeature.TRAINING_ARENA, CapturingFeature.TEAM_FULL, CapturingFeature.HERO_DUPLICATE],
    };

    protected override BattleRun? Prepare(object? parameters)
    {
        if (parameters is not GuildWarTestBattleParameters { TeamData: var squad }) return null;
        var (gamestate, config) = (Services.Gamestate, Services.Config);
        _trap = squad.TrapId;
        var duel = new Duel(new()
        {
            ProfileInfo = Services.Player.Get(), DefenseTeam = WarDefenders.Describe(squad, state: null),
            BattlefieldName = config.GuildWarConfig.CastleTeamBackground,
        })
        {
            Start = async team => new(await start.SendAsync(new() { LastUsedTeamId = team.IndexPerType }), new DuelStart("", [], Teams: PutTogether(team, squad))),
            Finish = async (_, _) => new(await finish.SendAsync(new()), new DuelEnd()),
        };
        var rules = new BattleConfig { BattleType = BattleType, OptimalMoveChance = config.PvpBattleConfig.BattleConfig.OptimalMoveChance };
        return new(duel.CreateBattle(rules, config.CreaturesConfig))
        {
            Title = "team.war.practice", Duel = duel, TeamsOf = BattleType.GUILD_WAR,
            Team = Services.Teams.GetTeamByIndex(BattleType.GUILD_WAR, Services.Teams.GetLastUsedTeamIdForBattleType(BattleType.GUILD_WAR)).Clone(),
        };
    }

    /// <summary>The same again has the same trap.</summary>
    protected override async Task<bool> MayStart(BattleRun run)
    {
        if (run.Results != null) return true;
        if (await Services.WindowStack.Ask(new GuildWarTestBattleTrapsWindow(Services.WindowStack, war.GetTraps(), _trap)) is not { } trap) return false;
        _trap = trap;
        return true;
    }

    BattleFieldInput PutTogether(Team team, TeamData squad)
    {
        var dragon = Editing.Dragons.GetOwnedDragon(team.DragonId);
        var attackers = WarLine.Create(Array.ConvertAll(team.Heroes, roster.GetHero), team.LeaderSlot,
            dragon.Invalid ? null : new(dragon.DragonConfigId!, dragon.Level), team.Power);
        attackers.Boosters =
        [
            .. team.Boosters.Where(machine => !string.IsNullOrEmpty(machine)).CountBy(machine => machine)
                .Select(machine => new BoosterData { Name = machine.Key, Amount = machine.Value }),
        ];
        var defenders = squad.Heroes.ConvertAll(hero => hero == null ? null : roster.GetHero(hero.Id));
        foreach (var hero in defenders.OfType<Creature>()) hero.Id = -hero.Id; // that is how the engine tells the sides apart
        return new()
        {
            PlayerTeam = attackers, EnemyTeam = WarLine.Create(defenders, squad.LeaderIndex, squad.Dragon, squad.Power),
            BattleSpecialRules = _trap == "" ? []
                : [new() { Type = BattleRuleType.CREATURE_MODIFICATION, ModificatorId = WarTraps.AbilityOf(_trap, Services.Config) }],
        };
    }
}
