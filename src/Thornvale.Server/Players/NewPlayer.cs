using Thornvale.Core.Model.State;
using Thornvale.Server.World;

namespace Thornvale.Server.Players;

/// <summary>What a player has when he comes to the vale.</summary>
public sealed class NewPlayer(GameWorld world)
{
    const int Heroes = 5;

    public IEnumerable<KeyValuePair<string, string>> Parts(int id)
    {
        var state = new Gamestate();
        state.Commander.Nick = $"Wanderer {id}";
        state.Commander.Level = 1;
        state.Commander.UnlockedDifficulties.Add(Difficulty.NORMAL);
        state.GameItems.SetItems([new() { Name = "coin", Amount = 5000 }, new() { Name = "gold", Amount = 100 }, new() { Name = "energy", Amount = 60 }]);
        var config = world.Config.CreaturesConfig;
        foreach (var (index, creature) in config.Creatures.OrderBy(creature => creature.Rarity).Take(Heroes).Index())
            state.HeroCollection.SetItem(index + 1, new SimpleHero { Id = index + 1, CreatureConfigId = creature.CreatureConfigId, Level = 1 }.ToCreature(config));
        state.HeroCollection.StorageCapacity = [100];
        var player = new Player(id, state);
        return Player.Parts.Keys.Select(name => KeyValuePair.Create(name, player.WritePart(name)));
    }
}
