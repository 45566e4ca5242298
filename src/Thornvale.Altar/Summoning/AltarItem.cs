using Thornvale.Client.Services.Summoning;

namespace Thornvale.Altar.Summoning;

/// <summary>What lies on the altar to be opened: a scroll, or the pieces of a scroll or a hero.</summary>
public sealed record AltarItem(string Id)
{
    /// <summary>For one.</summary>
    public required Price OpenCost { get; init; }

    /// <summary>Without a currency nobody sells it here.</summary>
    public Price BuyCost { get; init; }

    /// <summary>The shop sells it.</summary>
    public bool InShop { get; init; }
    public bool OpensSingly { get; init; }
    public bool IsShard { get; init; }

    /// <summary>How many the player has, now.</summary>
    public required Func<int> Amount { get; init; }
    public required Func<bool> CanOpen { get; init; }
}

public sealed class AltarItems(GameConfig config, Gamestate gamestate, ScrollsService scrolls, ShardService shards, IServerClock clock)
{
    public AltarItem Scroll(string id)
    {
        var scroll = config.ScrollsConfig.Get(id);
        int Amount() => gamestate.GameItems.GetAmount(id);
        return new(id)
        {
            OpenCost = scroll.OpenCost, BuyCost = scroll.BuyCost, InShop = scrolls.IsAvailableToBuy(id), OpensSingly = scroll.DisableOpenMultipleScrolls,
            Amount = Amount, CanOpen = () => Amount() > 0,
        };
    }

    /// <param name="id">Of a scroll or a hero.</param>
    public AltarItem Shards(string id)
    {
        var required = shards.GetRequiredAmount(id);
        int Amount() => shards.GetCurrentAmount(id);
        return new(id)
        {
            OpenCost = new(required, "shard"), IsShard = true, OpensSingly = true,
            Amount = Amount, CanOpen = () => Amount() >= required && shards.GetShardConfig(id)?.IsAvailable(clock.CurrentServerTime) == true,
        };
    }
}
