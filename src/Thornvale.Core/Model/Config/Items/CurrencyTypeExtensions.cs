namespace Thornvale.Core.Model.Config;

/// <summary>Ties each currency to the game item that holds the player's amount.</summary>
public static class CurrencyTypeExtensions
{
    /// <summary>The items by currency, in the order in which the top bar shows them.</summary>
    static readonly OrderedDictionary<CurrencyType, string> Items = CreateItems();

    public static IEnumerable<KeyValuePair<CurrencyType, string>> AllCurrencies => Items;

    public static string? ToItemType(this CurrencyType currency) => Items.GetValueOrDefault(currency);

    static OrderedDictionary<CurrencyType, string> CreateItems()
    {
        CurrencyType[] first =
        [
            CurrencyType.REROLL_RUNE, CurrencyType.SPEEDBATTLE_TICKET, CurrencyType.COIN, CurrencyType.GOLD,
            CurrencyType.GUILD_COIN, CurrencyType.TITAN_KEY, CurrencyType.EVENT_COIN, CurrencyType.ARENA_COIN,
        ];
        var items = new OrderedDictionary<CurrencyType, string>();
        foreach (var currency in first.Union(Enum.GetValues<CurrencyType>()))
            items.Add(currency, ItemOf(currency));
        return items;
    }

    // The index was once called a codex, and its energies keep that name.
    static string ItemOf(CurrencyType currency) => currency.ToString().ToLowerInvariant().Replace("corvus_index", "corvus_codex");
}
