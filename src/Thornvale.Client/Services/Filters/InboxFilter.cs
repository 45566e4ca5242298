namespace Thornvale.Client.Services.Filters;

/// <summary>Narrows the rewards that wait in the inbox.</summary>
public sealed class InboxFilter
{
    public enum Category { EQUIPMENT, POTIONS, HEROES, SCROLLS, RESOURCES, BOOSTERS, OTHERS }

    public static IReadOnlyList<Category> DefaultCategories { get; } = Enum.GetValues<Category>();

    /// <summary>None chosen: all of them.</summary>
    public HashSet<Category> CurrentFilter { get; private set; } = [];

    public bool FilterApplied => CurrentFilter.Count > 0;
    public void Reset() => CurrentFilter.Clear();

    public List<WaitingReward> Filter(IEnumerable<WaitingReward> rewards, GameItemsConfig config) =>
        [.. rewards.Where(reward => ContainsCategory(config.GetType(reward.Item.Name)?.Category ?? GameItemCategory.UNDEFINED))];

    /// <summary>What belongs to no category shows as long as none is chosen.</summary>
    public bool ContainsCategory(GameItemCategory category) => !FilterApplied || CategoryOf(category) is { } own && CurrentFilter.Contains(own);

    static Category? CategoryOf(GameItemCategory category) => category switch
    {
        GameItemCategory.GEAR or GameItemCategory.CHEST_GEAR or GameItemCategory.GEAR_SET or GameItemCategory.RELIC => Category.EQUIPMENT,
        GameItemCategory.BOOSTER => Category.POTIONS,
        GameItemCategory.HERO => Category.HEROES,
        GameItemCategory.SCROLL => Category.SCROLLS,
        GameItemCategory.XP_BOOST => Category.BOOSTERS,
        GameItemCategory.AVATAR or GameItemCategory.ARENA_BACKGROUND => Category.OTHERS,
        GameItemCategory.UNDEFINED => null,
        _ => Category.RESOURCES,
    };
}
