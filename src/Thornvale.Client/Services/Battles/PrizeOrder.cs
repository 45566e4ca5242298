namespace Thornvale.Client.Services.Battles;

/// <summary>Lists the prizes of many battles: what counts most comes first.</summary>
static class PrizeOrder
{
    static readonly GameItemCategory[] Categories =
    [
        GameItemCategory.PROFILE_XP, GameItemCategory.SOFT_CURRENCY, GameItemCategory.SCROLL, GameItemCategory.HERO, GameItemCategory.GEAR, GameItemCategory.SHARD,
        GameItemCategory.EXPERIENCE, GameItemCategory.XP_BOOST, GameItemCategory.BOOSTER,
    ];

    public static IReadOnlyList<RewardItem> Sort(IEnumerable<RewardItem> prizes, GameConfig config)
    {
        return [.. prizes.OrderBy(Category).ThenBy(Value).ThenByDescending(prize => prize.Name, StringComparer.InvariantCulture)];

        int Category(RewardItem prize) =>
            Array.IndexOf(Categories, prize is GearRewardItem ? GameItemCategory.GEAR : config.GameItemsConfig.GetCategory(prize.Name)) is >= 0 and var place
                ? place : Categories.Length;

        int Value(RewardItem prize) => prize switch
        {
            GearRewardItem gear => -10 * (int)gear.Rarity - gear.Stars,
            _ when config.CreaturesConfig.GetCreatureConfig(prize.Name) is { } hero => -hero.BaseAscension,
            _ => config.GameItemsConfig.GetType(prize.Name)?.SortValue ?? 0,
        };
    }
}
