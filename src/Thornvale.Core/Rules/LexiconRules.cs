namespace Thornvale.Core.Rules;

/// <summary>What the book of heroes and relics lists, and what it pays for each find.</summary>
public static class LexiconRules
{
    public const int FullFamily = 5;

    /// <summary>Neither those who have left the game nor those who are still to come.</summary>
    public static IEnumerable<CreatureConfig> GetLexiconHeroes(this GameConfig config)
    {
        var names = config.GetLexiconNames(GameItemCategory.HERO).ToHashSet();
        return config.CreaturesConfig.Creatures.Where(hero => names.Contains(hero.CreatureConfigId));
    }

    public static IEnumerable<RelicConfig> GetLexiconRelics(this GameConfig config) =>
        config.GetLexiconNames(GameItemCategory.RELIC).Select(config.RelicsConfig.GetRelicConfig).OfType<RelicConfig>();

    static IEnumerable<string> GetLexiconNames(this GameConfig config, GameItemCategory category) =>
        config.GameItemsConfig.Where(item => item.Category == category && item.IsAvailable).Select(item => item.Name);

    /// <summary>Legends and star people stand for themselves.</summary>
    public static bool HasFamily(this CreatureConfig hero) => hero.Rarity != CreatureRarity.LEGENDARY && hero.Faction != CreatureFaction.ASTRAL;

    /// <returns>Nothing for a hero who brings no reward.</returns>
    public static RewardItem? GetHeroReward(this LexiconRewardsConfig config, CreatureConfig hero) => Find(config.HeroesRewards, hero);

    /// <param name="member">Any hero of the family.</param>
    public static RewardItem? GetFamilyReward(this LexiconRewardsConfig config, CreatureConfig member) => Find(config.FamilyRewards, member);

    public static RewardItem? GetRelicReward(this LexiconRewardsConfig config, CreatureRarity rarity) =>
        config.RelicsRewards.Find(entry => RarityOf(entry.Rarity) == RarityOf((int)rarity))?.Reward;

    static RewardItem? Find(List<LexiconReward> rewards, CreatureConfig hero) => rewards.Find(entry => entry.BaseAscension == hero.BaseAscension)?.Reward;

    /// <summary>Whatever is not rarer counts as common.</summary>
    static CreatureRarity RarityOf(int rarity) =>
        rarity is >= (int)CreatureRarity.UNCOMMON and <= (int)CreatureRarity.LEGENDARY ? (CreatureRarity)rarity : CreatureRarity.COMMON;
}
