/*
 * Builds the events for pieces of gear and for relics as they are obtained, equipped, upgraded,
 * sold, removed or rerolled. OfGear and OfRelic create an event with the parameters that describe
 * the item, and each method then chains on the hero and its own details. Both kinds use the same
 * event names, so the Type parameter, "Equipment" or "Relic", is what tells them apart. The
 * file-local extensions at the end add groups of parameters that several gear events share.
 */
using System.Globalization;

namespace Thornvale.Client.Analytics;

/// <summary>Gear and relics, which share the names of their events.</summary>
public sealed partial class GamePreparationEvents
{
    public enum SellAfterBattleAction { View, Keep, Sell }
    public enum ArtifactStorageFullAction { View, Fight, Go_to_artifacts }

    public AnalyticsEvent EquipmentChangeHero(int heroId, string creatureConfigId) => CreateEvent("change_hero").AddHero(heroId, creatureConfigId);

    public AnalyticsEvent EquipGear(Gear gear, int heroId, string creatureConfigId) =>
        OfGear("equip", gear).AddHero(heroId, creatureConfigId).AddStats(gear);

    /// <summary>
    /// Hero_id and Hero are added apart, with the upgrade's outcome between them, so AddHero, which
    /// adds them side by side, is not used here.
    /// </summary>
    public AnalyticsEvent UpgradeGear(Gear gear, int heroId, string creatureConfigId, bool success, bool loopUpgrade) =>
        OfGear("upgrade", gear).AddParam("Hero_id", heroId).AddUpgrade(success, loopUpgrade).AddParam("Hero", creatureConfigId).AddStats(gear);

    public AnalyticsEvent SellGear(Gear gear, int heroId, string creatureConfigId) =>
        OfGear("sell", gear).AddHero(heroId, creatureConfigId).AddStats(gear);

    /// <summary>
    /// The time left is added whether or not the removal was free, so read it together with
    /// Free_removal_day. AutoEquipExecuted differs: it passes null for the time when the removal is
    /// not free.
    /// </summary>
    public AnalyticsEvent RemoveGear(Gear gear, int heroId, string creatureConfigId, bool destroyed, bool freeRemoval, long freeRemovalTimeLeft) =>
        OfGear("remove", gear).AddParam("Hero_id", heroId).AddParam("Destroyed", destroyed).AddParam("Free_removal_day", freeRemoval)
            .AddParam("Free_removal_day_time_left", freeRemovalTimeLeft).AddParam("Hero", creatureConfigId).AddStats(gear);

    /// <summary>
    /// Item_id is built from the config id here, while OfGear builds it from set and slot type. The
    /// same piece can therefore carry different Item_id texts in this event and in "equip" or
    /// "sell"; Item_id_no, the gear's own id, is the value they share.
    /// </summary>
    public AnalyticsEvent GearObtain(Gear gear, string source, string chestName) =>
        CreateEvent("equipment_obtain").AddParam("Item_id", PrintItemId(gear.ConfigId, gear.Rarity, gear.Stars)).AddParam("Level", gear.Level)
            .AddParam("Rarity", gear.Rarity).AddParam("Type", "Equipment").AddParam("Stars", gear.Stars)
            .AddParam("Stats", PrintStats(gear.MainStat, gear.AdditionalStats)).AddParam("From", source).AddParam("ChestName", chestName)
            .AddParam("Item_id_no", gear.Id);

    public AnalyticsEvent RemoveAllGears(int heroId, string creatureConfigId, bool freeRemoval, long freeRemovalTimeLeft) =>
        CreateEvent("remove_all").AddHero(heroId, creatureConfigId).AddParam("Free_removal_day", freeRemoval)
            .AddParam("Free_removal_day_time_left", freeRemovalTimeLeft);

    /// <summary>
    /// Relic events put a text under Hero_id and have no Hero parameter, whereas gear events send a
    /// number there and the config id under Hero.
    /// </summary>
    public AnalyticsEvent EquipRelic(string relicConfigId, int relicLevel, string rarity, string role, string hero) =>
        OfRelic("equip", relicConfigId, relicLevel, rarity, role).AddParam("Hero_id", hero);

    public AnalyticsEvent UpgradeRelic(string relicConfigId, int relicLevel, string rarity, string role, string hero, bool success,
        bool loopUpgrade) =>
        OfRelic("upgrade", relicConfigId, relicLevel, rarity, role).AddParam("Hero_id", hero).AddUpgrade(success, loopUpgrade);

    public AnalyticsEvent SellRelic(string relicConfigId, int relicLevel, string rarity, string role, string hero) =>
        OfRelic("sell", relicConfigId, relicLevel, rarity, role).AddParam("Hero_id", hero);

    public AnalyticsEvent TakeOffRelic(string relicConfigId, int relicLevel, string rarity, string role, string hero) =>
        OfRelic("remove", relicConfigId, relicLevel, rarity, role).AddParam("Hero_id", hero);

    /// <summary>
    /// Shares the name "equipment_obtain" with GearObtain, so a count of gear alone has to filter
    /// on Type. It adds no stats and no Item_id_no.
    /// </summary>
    public AnalyticsEvent RelicObtain(string relicConfigId, int relicLevel, string rarity, string role, string source, string chestName) =>
        OfRelic("equipment_obtain", relicConfigId, relicLevel, rarity, role).AddParam("From", source).AddParam("ChestName", chestName);

    public AnalyticsEvent AutoEquipClicked(string source) => CreateEvent("auto_equip_button").AddParam("Source", source);

    /// <param name="itemsBefore">Each list describes the pieces that the hero wears: before, as proposed, and after.</param>
    public AnalyticsEvent AutoEquipExecuted(string action, int cost, int heroId, string appearanceId, IReadOnlyList<string> itemsBefore,
        IReadOnlyList<string> itemsProposed, IReadOnlyList<string> itemsAfter, bool freeRemoval, long freeRemovalTimeLeft) =>
        CreateEvent("auto_equip").AddParam("Action", action).AddParam("Cost", cost).AddParam("Items_before", itemsBefore)
            .AddParam("Items_proposed", itemsProposed).AddHero(heroId, appearanceId).AddParam("Items", itemsAfter)
            .AddParam("Free_removal_day", freeRemoval)
            .AddParamIfSet("Free_removal_day_time_left", freeRemoval ? $"{freeRemovalTimeLeft}" : null);

    /// <summary>
    /// Both sets of additional stats come from the caller and gear.AdditionalStats is not read, so
    /// it does not matter whether the gear already holds the new ones. The main stat is the same in
    /// both texts. A null or empty hero config id is sent as "none", while heroId goes out
    /// unchanged.
    /// </summary>
    public AnalyticsEvent EquipmentReroll(Gear gear, bool keepOld, IReadOnlyList<StatisticsModification> oldAdditionalStats,
        IReadOnlyList<StatisticsModification> newAdditionalStats, int heroId, string? heroConfigId) =>
        CreateEvent("equipment_reroll").AddParam("Item_id", PrintItemId(gear.ConfigId, gear.Rarity, gear.Stars))
            .AddParam("Action", keepOld ? "Old" : "New").AddParam("Hero", string.IsNullOrEmpty(heroConfigId) ? "none" : heroConfigId)
            .AddParam("Stats_before", PrintStats(gear.MainStat, oldAdditionalStats))
            .AddParam("Stats_after", PrintStats(gear.MainStat, newAdditionalStats)).AddParam("Hero_id", heroId).AddParam("Level", gear.Level)
            .AddParam("Item_id_no", gear.Id);

    /// <summary>
    /// Takes the item's values singly instead of a Gear, so they have to describe the same piece. A
    /// null or empty source is sent as "unknown".
    /// </summary>
    public AnalyticsEvent SellAfterPopup(SellAfterBattleAction action, string gearId, int level, CreatureRarity rarity, int stars, string type,
        int itemIdNumber, string? source, bool didQuickSell) =>
        CreateEvent("sell_equipment_after_popup").AddParam("Action", action).AddParam("Item_id", PrintItemId(gearId, rarity, stars))
            .AddParam("Level", level).AddParam("Rarity", rarity).AddParam("Stars", stars).AddParam("Type", type).AddParam("Item_id_no", itemIdNumber)
            .AddParam("From", string.IsNullOrEmpty(source) ? "unknown" : source).AddParam("Quick_sell", didQuickSell);

    public AnalyticsEvent ArtifactStorageFullPopup(ArtifactStorageFullAction action, bool multibattle) =>
        CreateEvent("artifact_storage_full_popup").AddParam("Action", action).AddParam("Multibattle", multibattle ? 1 : 0);

    /// <summary>
    /// Joins its parts with underscores, so id "ring" with 4 stars gives "ring_", the rarity's name
    /// and "_4". OfGear passes set and slot type already joined, which makes four parts; an id may
    /// contain underscores itself, so read the text from its end.
    /// </summary>
    public static string PrintItemId(string gearId, CreatureRarity rarity, int stars) => $"{gearId}_{rarity}_{stars}";

    /// <summary>
    /// The main stat comes first and the others follow in list order, numbered from 0: two
    /// additional stats give the keys MainStat, SubStat0 and SubStat1. An empty list leaves
    /// MainStat alone. The index keeps the keys distinct, which matters because Add throws on a
    /// duplicate.
    /// </summary>
    public static OrderedDictionary<string, string> PrintStats(StatisticsModification mainStat, IReadOnlyList<StatisticsModification> additionalStats)
    {
        var stats = new OrderedDictionary<string, string> { ["MainStat"] = Print(mainStat) };
        for (var i = 0; i < additionalStats.Count; i++) stats.Add($"SubStat{i}", Print(additionalStats[i]));
        return stats;

        // The invariant culture keeps decimal points and minus signs the same on every device, so
        // equal stats give equal texts.
        static string Print(StatisticsModification stat) =>
            string.Create(CultureInfo.InvariantCulture, $"{stat.Statistics}_{stat.Value}_{stat.ModificationType}_{stat.Level}");
    }

    /// <summary>
    /// Common start of the gear events. It leaves out the stats and Item_id_no, so a caller that
    /// needs them ends its chain with AddStats.
    /// </summary>
    AnalyticsEvent OfGear(string name, Gear gear) =>
        CreateEvent(name).AddParam("Item_id", PrintItemId($"{gear.Set}_{gear.SlotType}", gear.Rarity, gear.Stars)).AddParam("Level", gear.Level)
            .AddParam("Rarity", (object)gear.Rarity).AddParam("Type", "Equipment").AddParam("Stars", gear.Stars);

    /// <summary>
    /// Common start of the relic events. Under Stars it sends the role, a text, where gear events
    /// send a number, so check Type before reading that key.
    /// </summary>
    AnalyticsEvent OfRelic(string name, string relicConfigId, int relicLevel, string rarity, string role) =>
        CreateEvent(name).AddParam("Item_id", relicConfigId).AddParam("Level", relicLevel).AddParam("Rarity", rarity).AddParam("Type", "Relic")
            .AddParam("Stars", role);
}

/// <summary>
/// Visible in this source file alone, so other parts of the partial class cannot call these
/// extensions. Each one returns the event it was given by way of AddParam, which lets the chain go
/// on.
/// </summary>
file static class GearParams
{
    public static AnalyticsEvent AddHero(this AnalyticsEvent analyticsEvent, int heroId, string creatureConfigId) =>
        analyticsEvent.AddParam("Hero_id", heroId).AddParam("Hero", creatureConfigId);

    public static AnalyticsEvent AddUpgrade(this AnalyticsEvent analyticsEvent, bool success, bool loopUpgrade) =>
        analyticsEvent.AddParam("Status", success ? 1 : 0).AddParam("Button", loopUpgrade ? "One upgrade" : "Multi upgrade");

    public static AnalyticsEvent AddStats(this AnalyticsEvent analyticsEvent, Gear gear) =>
        analyticsEvent.AddParam("Stats", GamePreparationEvents.PrintStats(gear.MainStat, gear.AdditionalStats)).AddParam("Item_id_no", gear.Id);
}
