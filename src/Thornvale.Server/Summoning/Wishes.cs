namespace Thornvale.Server.Summoning;

/// <summary>The hero whom a player wishes for comes at the latest when others of his rarity have come so often.</summary>
static class Wishes
{
    /// <summary>Notes that somebody of a rarity comes.</summary>
    /// <param name="pool">Who could have come. Where the wish can't, nothing is tried.</param>
    /// <returns>The hero of the wish, when he is due.</returns>
    public static CreatureConfig? Try(PlayerRequest player, IReadOnlyCollection<CreatureConfig> pool)
    {
        var wish = player.State.Wishlist;
        if (pool.FirstOrDefault(hero => wish.SelectedHeroes.FirstOrDefault() == hero.CreatureConfigId) is not { } hero) return null;
        var tries = ++player.Change(s => s.Wishlist).UnsuccessfulTries;
        return player.Config.WishlistConfig.PityCountLimits.TryGetValue(hero.Rarity, out var limit) && tries >= limit ? hero : null;
    }

    /// <summary>A wish that has come true leaves the list.</summary>
    public static void Fulfil(PlayerRequest player, string heroId)
    {
        if (player.State.Wishlist.SelectedHeroes.FirstOrDefault() != heroId) return;
        player.Change(s => s.Wishlist).SelectedHeroes = [];
        player.Change(s => s.Wishlist).UnsuccessfulTries = 0;
    }
}
