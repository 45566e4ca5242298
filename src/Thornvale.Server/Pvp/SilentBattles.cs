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

    public bool Wins(SimplePlayerTeam attackers, SimplePlayerTeam defenders)
    {
        var config = world.Config;
        var heroes = attackers.Heroes.ConvertAll<Creature?>(hero => hero.ToCreature(config.CreaturesConfig));
        foreach (var (slot, hero) in heroes.Index()) hero!.Id = 1 + slot; // that is how the engine tells the sides apart
        var battle = new BattlefieldFactory(config, new SampleRoster(config)).Create()
            .WithRandom(new BattleRandom(random.Next()))
            .Configure(BattleType.PVP_OFFENSE, new()
            {
                AutoPlay = true,
                AutoPlayHeroesOptimalMoveChance = config.BattlefieldConfig.HeroesOptimalMoveChance,
                AutoPlayEnemiesOptimalMoveChance = config.PvpBattleConfig.BattleConfig.OptimalMoveChance,
            })
            .WithPlayerTeam(new() { Dragon = attackers.Dragon, Waves = [new() { Heroes = [.. heroes], LeaderSlot = attackers.LeaderSlot }] }, [])
            .WithEnemyTeam(defenders, [])
            .BuildAndSetup([new() { Type = BattleRuleType.TURN_LIMIT, Value = TurnLimit }], reviveAllowed: false);
        while (!battle.IsFinished) battle.Process();
        return battle.BattleStatus == BattleStatus.WON;
    }
}
