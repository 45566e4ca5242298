namespace Thornvale.Balance;

/// <summary>How often somebody plays, and what he buys.</summary>
/// <param name="EveryDays">He comes each so many days.</param>
/// <param name="Hours">When the sessions of such a day begin, after its first.</param>
/// <param name="Minutes">How long each of them takes.</param>
/// <param name="Pays">He spends the play money that the store gives him.</param>
/// <param name="Likes">All that he ever buys for it; anything when it is empty.</param>
sealed record Habits(int EveryDays, int[] Hours, float Minutes, bool Pays = false, params string[] Likes)
{
    /// <summary>His gems go into energy, before scrolls.</summary>
    public bool BuysEnergy { get; init; }

    /// <summary>His guild wins a war each day, and loses another.</summary>
    public bool GoesToWar { get; init; }

    public static readonly Dictionary<string, Habits> Known = new()
    {
        ["usual"] = new(1, [0, 10], 30),
        ["evening"] = new(1, [0], 60),
        ["seldom"] = new(3, [0], 30),
        ["eager"] = new(1, [0, 10], 30) { BuysEnergy = true },
        ["warrior"] = new(1, [0, 10], 30) { GoesToWar = true },
        ["payer"] = new(1, [0, 10], 30, true, "starter_pack", "prime_silver", "brass_pig", "gems_1"),
        ["taker"] = new(1, [0, 10], 30, true),
    };
}
