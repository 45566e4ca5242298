using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;

namespace Thornvale.Balance;

/// <summary>Somebody who swaps at random, leaves all to autoplay, follows the game's hints, or thinks.</summary>
/// <param name="Create">Nobody for autoplay.</param>
sealed record PlayerKind(string Name, Func<IBattlefield, GameConfig, int, HandPlayer>? Create)
{
    public static readonly PlayerKind[] All =
    [
        new("random", (battle, config, seed) => new RandomPlayer(battle, config, new(seed))), new("autoplay", null),
        new("greedy", (battle, config, _) => new GreedyPlayer(battle, config)), new("thoughtful", (battle, config, _) => new ThoughtfulPlayer(battle, config)),
    ];

    /// <summary>Plays a battle to its end.</summary>
    public IBattlefield Fight(Simulation simulation, GameConfig config, BattleFieldInput input, int seed)
    {
        if (Create == null) return simulation.Fight(input, seed);
        var battle = simulation.Begin(input, seed, autoPlay: false);
        Create(battle, config, seed).Play();
        return battle;
    }
}
