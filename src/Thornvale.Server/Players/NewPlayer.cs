using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Server.World;

namespace Thornvale.Server.Players;

/// <summary>What a player has when he comes to the vale.</summary>
public sealed class NewPlayer(GameWorld world)
{
    /// <summary>The heroes and items of the first day, as the configuration names them.</summary>
    const string Gifts = "new_player";

    public IEnumerable<KeyValuePair<string, string?>> Parts(int id)
    {
        var state = new Gamestate();
        state.Commander.Nick = $"Wanderer {id}";
        state.Commander.Level = 1;
        state.Commander.UnlockedDifficulties.Add(Difficulty.NORMAL);
        var gifts = world.Config.NamedRewardsConfig.GetValueOrDefault(Gifts)?.Rewards ?? [];
        state.GameItems.SetItems(gifts.Where(gift => !IsHero(gift)).Select(gift => new GameItem { Name = gift.Name, Amount = gift.Amount }));
        foreach (var (index, gift) in gifts.Where(IsHero).Index())
            state.HeroCollection.SetItem(index + 1, CreateHero(index + 1, gift.Name));
        state.HeroCollection.StorageCapacity = [100];
        var player = new Player(id, state, new(new Dictionary<string, string>()));
        return PlayerStore.Rows(player, [.. Player.Parts.Keys.Select(part => new PartChange(part))], []);
    }

    bool IsHero(RewardItem gift) => world.Config.GameItemsConfig.GetCategory(gift.Name) == GameItemCategory.HERO;

    Creature CreateHero(int id, string configId)
    {
        var config = world.Config.CreaturesConfig;
        return new SimpleHero { Id = id, CreatureConfigId = configId, Level = 1, Ascension = config.GetCreatureConfig(configId)?.BaseAscension ?? 1 }
            .ToCreature(config);
    }
}
