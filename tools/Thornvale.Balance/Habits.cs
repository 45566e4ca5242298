namespace Thornvale.Balance;

/// <summary>How often somebody plays, and what he pays.</summary>
/// <param name="EveryDays">He comes each so many days.</param>
/// <param name="Hours">When the sessions of such a day begin, after its first.</param>
/// <param name="Minutes">How long each of them takes.</param>
/// <param name="Money">So much he spends in a month, by the prices that the store shows.</param>
/// <param name="Likes">All that he ever buys there; anything when it is empty.</param>
sealed record Habits(int EveryDays, int[] Hours, float Minutes, decimal Money, params string[] Likes)
{
    /// <summary>His gems go into energy, before scrolls.</summary>
    public bool BuysEnergy { get; init; }

    public static readonly Dictionary<string, Habits> Known = new()
    {
        ["usual"] = new(1, [0, 10], 30, 0),
        ["evening"] = new(1, [0], 60, 0),
        ["seldom"] = new(3, [0], 30, 0),
        ["eager"] = new(1, [0, 10], 30, 0) { BuysEnergy = true },
        ["payer"] = new(1, [0, 10], 30, 10, "starter_pack", "prime_silver", "brass_pig", "gems_1"),
        ["taker"] = new(1, [0, 10], 30, decimal.MaxValue / 2), // the test store asks nobody for money
    };
}
