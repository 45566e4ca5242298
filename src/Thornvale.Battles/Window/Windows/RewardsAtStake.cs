namespace Thornvale.Battles.Window.Windows;

/// <summary>Picks a few of a battle's possible rewards, to remind a defeated player of what waits.</summary>
public static class RewardsAtStake
{
    const int ITEMS_TO_SHOW_COUNT = 4;

    public static List<RewardItem> Choose(BattleConfig battle, GameConfig config, Random random)
    {
        var items = config.GameItemsConfig;
        var dungeon = battle.BattleType == BattleType.DUNGEON;
        var rewards = new List<RewardItem>();
        Add(Draw(OfCategory(GameItemCategory.SCROLL)));
        Add(Draw(battle.PotentialRewards.Where(name => name.Contains("shard", StringComparison.Ordinal))));
        if (Draw(OfCategory(GameItemCategory.GEAR)) is { } gear)
            rewards.Add(new GearRewardItem
            {
                Name = gear, Amount = 1, Stars = battle.GearStars.Max, Rarity = dungeon ? CreatureRarity.LEGENDARY : CreatureRarity.RARE,
            });
        if (dungeon) Add(OfCategory(GameItemCategory.SOFT_CURRENCY).FirstOrDefault());
        else
        {
            Add(Draw(OfCategory(GameItemCategory.BOOSTER)));
            foreach (var hero in OfCategory(GameItemCategory.HERO)) Add(hero);
        }
        var shown = rewards.ToArray();
        random.Shuffle(shown);
        return [.. shown.Take(ITEMS_TO_SHOW_COUNT)];

        IEnumerable<string> OfCategory(GameItemCategory category) => battle.PotentialRewards.Where(name => items.GetCategory(name) == category);

        string? Draw(IEnumerable<string> names) => names.ToArray() is { Length: > 0 } all ? all[random.Next(all.Length)] : null;

        void Add(string? name)
        {
            if (name != null) rewards.Add(new RewardItem { Name = name, Amount = 1 });
        }
    }
}
