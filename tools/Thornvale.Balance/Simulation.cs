using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;
using Thornvale.Server.World;

namespace Thornvale.Balance;

/// <summary>Plays battles of the world without a screen, both sides by themselves.</summary>
sealed class Simulation(SampleWorld world)
{
    /// <summary>Nobody watches longer; such a battle counts as lost.</summary>
    const int TurnLimit = 400;

    public sealed record Outcome(bool Won, int Turns, IReadOnlyDictionary<string, int> Damage);

    public Outcome Play(BattleFieldInput input, int seed)
    {
        var battle = world.Battlefields.Create()
            .WithRandom(new BattleRandom(seed))
            .Configure(input.BattleConfig.BattleType, new BattleParameters
            {
                AutoPlay = true,
                AutoPlayHeroesOptimalMoveChance = world.Config.BattlefieldConfig.HeroesOptimalMoveChance,
                AutoPlayEnemiesOptimalMoveChance = input.BattleConfig.OptimalMoveChance,
                AttackSpeedDistribution = input.BattleConfig.BattleType == BattleType.TITAN
                    ? Distribution.SPEED_GAIN_WITH_HANDICAP
                    : Distribution.RAW_SPEED_GAIN,
            })
            .WithPlayerTeam(input.PlayerTeam, input.BattleSpecialRules)
            .WithEnemyTeam(input.EnemyTeam, input.BattleSpecialRules)
            .BuildAndSetup([new BattleSpecialRule { Type = BattleRuleType.TURN_LIMIT, Value = TurnLimit }], reviveAllowed: false);
        while (!battle.IsFinished)
            battle.Process();
        var heroes = battle.HeroTeam.AllCreatures();
        return new Outcome(
            battle.BattleStatus == BattleStatus.WON,
            battle.TurnIndex,
            heroes.ToDictionary(hero => hero.Creature.CreatureConfigId,
                hero => (int)battle.Stats.CreaturesStats.GetBattleCreatureFightData(hero.Id).GetTotalDealtDamage()));
    }

    /// <summary>Plays many battles on all cores; each run has its own seed.</summary>
    public Outcome[] PlayMany(int count, Func<int, BattleFieldInput> createInput)
    {
        var outcomes = new Outcome[count];
        Parallel.For(0, count, run => outcomes[run] = Play(createInput(run), run));
        return outcomes;
    }
}
