using Thornvale.Combat.Engine;
using Thornvale.Core.Shared;

namespace Thornvale.Server.Pvp;

/// <summary>Fights two teams against each other by the rules of every battle, in a few milliseconds and unseen.</summary>
public sealed class SilentBattles(GameWorld world, Random random)
{
    /// <summary>Nobody fights longer; the defence has held.</summary>
    const int TurnLimit = 400;

    public bool Wins(SimplePlayerTeam attackers, SimplePlayerTeam defenders)
    {
        BattleSpecialRule[] rules = [.. world.RulesOf(GameWorld.Arena)];
        return Fight(BattleType.PVP_OFFENSE, attackers, world.Config.PvpBattleConfig.BattleConfig.OptimalMoveChance,
            battle => battle.WithEnemyTeam(defenders, rules), rules).BattleStatus == BattleStatus.WON;
    }

    /// <summary>Fights a guild's titan as long as the heroes stand.</summary>
    public BattlefieldStats Fight(SimplePlayerTeam heroes, Creature titan) =>
        Fight(BattleType.TITAN, heroes, optimalMoves: 1, battle => battle.WithEnemies([[titan]], []), []).Stats;

    /// <summary>A squad of a guild's war is attacked.</summary>
    public IBattlefield Fight(BattlefieldTeamData attackers, BattlefieldTeamData defenders, BattleSpecialRule[] rules) =>
        Fight(BattleType.GUILD_WAR, attackers, world.Config.PvpBattleConfig.BattleConfig.OptimalMoveChance, battle => battle.WithEnemyTeam(defenders, rules), rules);

    IBattlefield Fight(BattleType type, SimplePlayerTeam team, float optimalMoves,
        Func<BattlefieldBuilder, BattlefieldBuilder> withEnemies, BattleSpecialRule[] rules)
    {
        var heroes = team.Heroes.ConvertAll<Creature?>(hero => hero.ToCreature(world.Config.CreaturesConfig));
        foreach (var (slot, hero) in heroes.Index()) hero!.Id = 1 + slot; // that is how the engine tells the sides apart
        return Fight(type, new BattlefieldTeamData
        {
            Dragon = team.Dragon, Waves = [new() { Heroes = [.. heroes], LeaderSlot = team.LeaderSlot }],
        }, optimalMoves, withEnemies, rules);
    }

    IBattlefield Fight(BattleType type, BattlefieldTeamData team, float optimalMoves,
        Func<BattlefieldBuilder, BattlefieldBuilder> withEnemies, BattleSpecialRule[] rules)
    {
        var config = world.Config;
        var parameters = new BattleParameters
        {
            AutoPlay = true, AutoPlayHeroesOptimalMoveChance = config.BattlefieldConfig.HeroesOptimalMoveChance, AutoPlayEnemiesOptimalMoveChance = optimalMoves,
            AttackSpeedDistribution = type == BattleType.TITAN ? Distribution.SPEED_GAIN_WITH_HANDICAP : default,
            IsLowestHpOnStartTurnFixFeatureActive = world.Switches.ActiveFeatures.Contains(Features.LOWEST_HP_ON_START_TURN_FIX),
        };
        var battle = withEnemies(new BattlefieldFactory(config, new SampleRoster(config)).Create()
            .WithRandom(new BattleRandom(random.Next()))
            .Configure(type, parameters)
            .WithPlayerTeam(team, rules))
            .BuildAndSetup([new() { Type = BattleRuleType.TURN_LIMIT, Value = TurnLimit }], reviveAllowed: false);
        while (!battle.IsFinished) battle.Process();
        return battle;
    }
}
