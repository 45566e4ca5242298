namespace Thornvale.Core.Rules.Guilds;

/// <summary>Whoever has fought the titan is tired for the day, unless he gets apples.</summary>
public static class TitanExhaustion
{
    public const string Apple = "apple";

    public static bool IsExhausted(this Creature hero) => hero.LockedBy.Contains(CapturingFeature.TITAN_EXHAUSTED);

    /// <summary>In apples, for those of them who are tired.</summary>
    public static int GetRegenerationCost(this TitansConfig config, IEnumerable<Creature> heroes) =>
        heroes.Where(IsExhausted).Sum(hero => config.HeroRegenerationCostPerAscension.GetValueOrDefault(hero.Ascension, config.HeroRegenerationCost));
}
