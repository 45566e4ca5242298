namespace Thornvale.Altar.Summoning.Wishes;

/// <summary>The hero for whom the player hopes. He comes at the latest when others of his rarity have come often enough.</summary>
public sealed class WishlistService(GameConfig config, Gamestate gamestate, WishlistSetHeroMessage message)
{
    public CreatureConfig? GetWishlistHero() => config.CreaturesConfig.GetCreatureConfig(gamestate.Wishlist.SelectedHeroes.FirstOrDefault());

    public int GetUnsuccessfulTriesCount() => gamestate.Wishlist.UnsuccessfulTries;
    public int GetPityCountLimit(CreatureRarity rarity) => config.WishlistConfig.PityCountLimits.GetValueOrDefault(rarity);

    /// <summary>Nothing for a rarity that nobody can wish for.</summary>
    public Price? GetChangePrice(CreatureRarity rarity) => config.WishlistConfig.Prices.TryGetValue(rarity, out var price) ? price : null;

    /// <summary>All whom a scroll can call: the greatest first, then families together.</summary>
    public IReadOnlyList<CreatureConfig> GetPossibleHeroes()
    {
        CreatureConfig[] heroes = [.. config.GameItemsConfig.Where(item => item is { Category: GameItemCategory.HERO, IsInLottery: true })
            .Select(item => config.CreaturesConfig.GetCreatureConfig(item.Name)).OfType<CreatureConfig>()
            .Where(hero => hero.Color is >= TileColor.RED and <= TileColor.PURPLE)];
        var families = heroes.CountBy(hero => hero.FamilyId).ToDictionary();
        return [.. heroes.OrderByDescending(hero => hero.Rarity)
            .ThenByDescending(hero => hero.Rarity == CreatureRarity.LEGENDARY ? 0 : families[hero.FamilyId])
            .ThenBy(hero => hero.Rarity == CreatureRarity.LEGENDARY ? "" : hero.FamilyId, StringComparer.Ordinal)
            .ThenBy(hero => hero.Color).ThenBy(hero => hero.Faction).ThenBy(hero => hero.AppearanceId, StringComparer.Ordinal)];
    }

    public async Task<Result> SelectHero(string heroId, CancellationToken cancel = default) => await message.SendAsync(new() { WishlistHero = heroId }, cancel);
    public async Task<Result> RemoveHero(CancellationToken cancel = default) => await message.DecideAsync(new() { WishlistHero = "" }, cancel);
}
