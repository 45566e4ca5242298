using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;
using Thornvale.Server.World;

namespace Thornvale.Server.Pvp;

/// <summary>Fights two teams against each other by the rules of every battle, in a few milliseconds and unseen.</summary>
public sealed class SilentBattles(GameWorld world, Random random)
{
    /// <summary>Nobody fights longer; the defence has held.</summary>
    const int TurnLimit = 400;

    public bool Wins(SimplePlayerTeam attackers, SimplePlayerTeam defenders) =>
        Fight(BattleType.PVP_OFFENSE, attackers, world.Config.PvpBattleConfig.BattleConfig.OptimalMoveChance, battle => battle.WithEnemyTeam(defenders, [])).BattleStatus == BattleStatus.WON;

    /// <summary>Fights a guild's titan as long as the heroes stand.</summary>
    public BattlefieldStats Fight(SimplePlayerTeam heroes, Creature titan) => Fight(BattleType.TITAN, heroes, optimalMoves: 1, battle => battle.WithEnemies([[titan]], [])).Stats;

    IBattlefield Fight(BattleType type, SimplePlayerTeam team, float optimalMoves, Func<BattlefieldBuilder, BattlefieldBuilder> withEnemies)
    {
        var config = world.Config;
        var heroes = team.Heroes.ConvertAll<Creature?>(hero => hero.ToCreature(config.CreaturesConfig));
        foreach (var (slot, hero) in heroes.Index()) hero!.Id = 1 + slot; // that is how the engine tells the sides apart
        var parameters = new BattleParameters
        {
            AutoPlay = true, AutoPlayHeroesOptimalMoveChance = config.BattlefieldConfig.HeroesOptimalMoveChance, AutoPlayEnemiesOptimalMoveChance = optimalMoves,
            AttackSpeedDistribution = type == BattleType.TITAN ? Distribution.SPEED_GAIN_WITH_HANDICAP : default,
        };
        var battle = withEnemies(new BattlefieldFactory(config, new SampleRoster(config)).Create()
            .WithRandom(new BattleRandom(random.Next()))
            .Configure(type, parameters)
            .WithPlayerTeam(new() { Dragon = team.Dragon, Waves = [new() { Heroes = [.. heroes], LeaderSlot = team.LeaderSlot }] }, []))
            .BuildAndSetup([new() { Type = BattleRuleType.TURN_LIMIT, Value = TurnLimit }], reviveAllowed: false);
        while (!battle.IsFinished) battle.Process();
        return battle;
    }
}
