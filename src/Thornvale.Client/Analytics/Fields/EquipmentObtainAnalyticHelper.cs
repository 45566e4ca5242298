namespace Thornvale.Client.Analytics;

/// <summary>Reports the gear and relics among what the player gets, also those that were sold at once.</summary>
public sealed class EquipmentObtainAnalyticHelper(AnalyticsManager analyticsManager, Gamestate gamestate, GameConfig config)
{
    public static class From
    {
        public const string TITAN_INDIVIDUAL_CHEST = "titan_chest_individual";
        public const string TITAN_GUILD_CHEST = "titan_chest_guild";
        public const string CALENDAR = "calendar";
        public const string GUILD_WAR = "guild_war";
        public const string ARENA_CYCLE = "arena_cycle";
        public const string ARENA_SEASON = "arena_season";
        public const string ARENA_CHEST = "arena_chest";
        public const string POD = "pod";
        public const string EVENT = "event";
        public const string STARS = "stars";
        public const string MULTI_BATTLE = "multi_battle";
        public const string SPEED_BATTLE = "speed_battle";

        public static string Inbox(WaitingRewardType type) => $"inbox_{type}";
        public static string Battle(BattleType battleType, Difficulty difficulty) => $"{battleType}_{difficulty}";
    }

    /// <param name="source">One of <see cref="From"/>.</param>
    public void Send(IEnumerable<RewardItem> rewards, string source, string chestName = "")
    {
        foreach (var reward in rewards) Send(reward, source, chestName);
    }

    /// <param name="chestName">A chest reports its contents under its own name.</param>
    public void Send(RewardItem reward, string source, string chestName = "")
    {
        if (reward is ChestReward chest) Send(chest.Rewards, source, chest.Name);
        else if (reward is GearRewardItem gear) SendGear(gear.Name, gear.Status, gear.Rarity, gear.Stars, gear.LinkedGearId, source, chestName);
        else SendRelicObtain(reward.Name, source, chestName);
    }

    void SendGear(string name, RewardStatus status, CreatureRarity rarity, int stars, int linkedGearId, string source, string chestName)
    {
        var events = analyticsManager.GamePreparationEvents;
        if (status == RewardStatus.SOLD)
            analyticsManager.Send(events.SellAfterPopup(GamePreparationEvents.SellAfterBattleAction.Sell, name, 0, rarity, stars, "after_battle", linkedGearId,
                source, didQuickSell: true));
        if (gamestate.GearCollection.GetItem(linkedGearId) is { } gear) analyticsManager.Send(events.GearObtain(gear, source, chestName));
    }

    void SendRelicObtain(string name, string source, string chestName)
    {
        if (config.GameItemsConfig.GetCategory(name) != GameItemCategory.RELIC || config.RelicsConfig.GetRelicConfig(name) is not { } relic) return;
        analyticsManager.Send(analyticsManager.GamePreparationEvents.RelicObtain(relic.Name, 0, $"{relic.Rarity}", $"{relic.Role}", source, chestName));
    }
}
