using Thornvale.Core.Model.Promotions;

namespace Thornvale.Core.Rules;

/// <summary>The summons of a season, with heroes, chances and a price of their own. They share one streak of bad luck.</summary>
public static class SpecialSummons
{
    /// <summary>The name of the streak.</summary>
    public const string Streak = "special_gacha";

    /// <summary>Those of the configuration, and those that are promoted; without any dates one always runs.</summary>
    public static IEnumerable<SpecialGachaConfig> All(GameConfig config, Gamestate gamestate) =>
        config.SpecialGachaConfigs.Gachas.Concat(gamestate.ActiveCrmPromotions.Select(promotion => promotion.Content)
            .OfType<SpecialGachaContent>().Select(content => content.Config));

    /// <summary>A rarity comes only when there is a hero of it.</summary>
    public static Dictionary<CreatureRarity, float> GetChances(this SpecialGachaConfig summon, CreaturesConfig creatures)
    {
        var rarities = summon.Heroes.Select(creatures.GetCreatureConfig).Select(hero => hero?.Rarity).ToHashSet();
        return summon.HeroesProbabilities.Where(chance => rarities.Contains(chance.Key)).ToDictionary();
    }

    public static bool Runs(this SpecialGachaConfig summon, long now) => ScrollBoosts.IsAvailable(summon.StartTimestamp, summon.EndTimestamp, now);
}
