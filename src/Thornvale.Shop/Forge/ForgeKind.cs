using Thornvale.Client.Contracts.Market;

namespace Thornvale.Shop;

/// <summary>A kind of things that are found in pieces. Each has a tab of its own.</summary>
public sealed record ForgeKind(ForgePageIndex Page, GameItemCategory Category, NotificationType News)
{
    /// <summary>In the order of the tabs.</summary>
    public static IReadOnlyList<ForgeKind> All { get; } =
    [
        new(ForgePageIndex.RELICS, GameItemCategory.RELIC, NotificationType.RELIC_SHARD),
        new(ForgePageIndex.SKILLBOOKS, GameItemCategory.SKILLBOOK, NotificationType.SKILLBOOK_SHARD),
        new(ForgePageIndex.ASCENSION_FOODS, GameItemCategory.ASCENSION, NotificationType.ASCENSION_FOOD_SHARD),
    ];

    string Name => Page.ToString().ToLowerInvariant();

    // Keys of texts
    public string Label => $"forge.tab.{Name}";
    public string Description => $"forge.convert_window.description_{Name}";
    public string Finished => $"forge.tab.{Name.TrimEnd('s')}_shards_conversion_finish";

    /// <summary>The thing for which there are enough pieces.</summary>
    public static string? ItemOf(InGameNotificationDetails news) => news switch
    {
        RelicShardsNotificationDetails relic => relic.RelicId,
        SkillbookShardsNotificationDetails book => book.SkillbookId,
        AscensionFoodShardsNotificationDetails food => food.AscensionFoodId,
        _ => null,
    };
}
