/*
 * Builds the events of a player's heroes: locking, viewing, levelling, ascending, skills, storage,
 * filters, sorting and the lexicon. Each method makes a new event by name and chains its
 * parameters, and nothing is remembered from one call to the next. Values with several parts are
 * shaped first, as joined texts, lists or an ordered map of filter choices. The enums limit what
 * callers can report as an action or a source.
 */
using Thornvale.Client.Services.Filters;

namespace Thornvale.Client.Analytics;

/// <summary>Heroes, their growth and their storage.</summary>
public sealed partial class GamePreparationEvents
{
    public enum HeroesStorageAction { View, Buy_Soft, Buy_Hard }
    public enum StorageAction { ADD, REMOVE }
    public enum FilterAction { OPEN, SAVE }
    /// <summary>
    /// Kept apart from SortSource, and the two differ even where they look alike: this one has
    /// SKILL_UP, the other SKILL_LEVEL_UP. Do not convert between them by name or by number.
    /// </summary>
    public enum FiltersSource
    {
        TEAM_SELECTION_HEROES, TEAM_SELECTION_BOOSTERS, ARENA, LEVEL_UP, ASCENSION, HEROES_LIST, INBOX, CHANGE_HERO, GEAR, SKILL_UP, LEXICON,
        TAVERN, SACRIFICE,
    }
    public enum SortSource
    {
        ARENA, TEAM_SELECTION, HEROES_LIST, LEVEL_UP, ASCENSION, MULTIBATTLE, CHANGE_HERO, GEAR, TAVERN, SKILL_LEVEL_UP, SKILL_TREE,
    }
    public enum LexiconAction { View, Claim }

    public AnalyticsEvent SetHeroLock(string configId, int heroId, bool locked) =>
        CreateEvent("hero_lock").AddParam("Lock", locked ? "on" : "off").AddParam("Hero", configId).AddParam("Hero_id", heroId);

    /// <summary>
    /// Unlock is handed over as a boolean but View as 1 or 0, so the two flags of this event are
    /// not read in the same way.
    /// </summary>
    public AnalyticsEvent HeroCardEvent(bool unlocked, bool view, string appearanceId, int heroId) =>
        CreateEvent("hero_card").AddParam("Unlock", unlocked).AddParam("View", view ? 1 : 0).AddParam("Hero", appearanceId)
            .AddParam("Hero_id", heroId);

    public AnalyticsEvent OpenCreatureWindow(string location, string configId, int id, string membership, string tab) =>
        CreateEvent("hero_stats").AddParam("Location", location).AddParam("Tab", tab).AddParam("Hero", configId).AddParam("Hero_id", id)
            .AddParam("Membership", membership);

    /// <param name="heroesUsed">What the level was paid with, if anything.</param>
    public AnalyticsEvent LevelUpEvent(string hero, int heroId, int star, int levelStart, int levelUp, string lvlUpPlace, int bloodStars,
        List<KeyValuePair<string, string>>? heroesUsed = null, IEnumerable<KeyValuePair<GameItemType, int>>? piniataXp = null) =>
        CreateEvent("level_up").AddParam("Hero", hero).AddParam("Hero_id", heroId).AddParam("Level_start", levelStart).AddParam("Level_up", levelUp)
            .AddParam("Where", lvlUpPlace).AddParam("Heroes_used", heroesUsed)
            .AddParam("Piniata_used", piniataXp?.Select(used => KeyValuePair.Create((int)used.Key.Category, used.Value)).ToList())
            .AddParam("Star", star).AddParam("Blood_Stars", bloodStars);

    /// <summary>
    /// The heroes used are turned into one value by ToPrettyString, while LevelUpEvent passes its
    /// list as it is. The same key, Heroes_used, can thus differ in form between the two events.
    /// </summary>
    public AnalyticsEvent AscensionEvent(List<KeyValuePair<string, string>> heroesUsed, int ascensionItems, int starUp, string appearanceId,
        int heroId, int bloodStars) =>
        CreateEvent("ascension").AddParam("Heroes_used", heroesUsed.ToPrettyString()).AddParam("Ascension_items", ascensionItems)
            .AddParam("Star_up", starUp).AddParam("Hero", appearanceId).AddParam("Hero_id", heroId).AddParam("Blood_Stars", bloodStars);

    /// <summary>
    /// Items and leveledBy are separate maps, each made into one value of its own. The hero's
    /// number goes under HeroId here and in SkillMaxed, while the other hero events use Hero_id.
    /// </summary>
    public AnalyticsEvent UpgradeSkill(string hero, int heroId, IReadOnlyDictionary<string, int> items,
        IReadOnlyDictionary<string, int> leveledBy) =>
        CreateEvent("upgrade_skill").AddParam("Hero", hero).AddParam("HeroId", heroId).AddParam("Resource", items.ToPrettyString())
            .AddParam("LeveledBy", leveledBy.ToPrettyString());

    public AnalyticsEvent SkillMaxed(string hero, int heroId, string skillId) =>
        CreateEvent("skill_max").AddParam("Hero", hero).AddParam("HeroId", heroId).AddParam("SkillId", skillId);

    public AnalyticsEvent ArenaSlotUnlock(int slotId) => CreateEvent("arena_unlock").AddParam("Number", slotId);

    public AnalyticsEvent ArenaSlotUpgrade(int slotId, int nextLevel) =>
        CreateEvent("arena_upgrade").AddParam("Slot", slotId).AddParam("Level", nextLevel);

    public AnalyticsEvent HeroesStorageSlotsBuy(HeroesStorageAction action, int currentSlotsCount, int storageIndex) =>
        CreateEvent("storage_buy").AddParam("Action", action).AddParam("Slots", currentSlotsCount).AddParam("Storage_index", storageIndex);

    /// <summary>
    /// Capacity puts the taken slots before the bought ones, so 12 taken of 30 gives "12_30".
    /// StorageUse builds the same text; keep them in step.
    /// </summary>
    public AnalyticsEvent StorageOpen(int storageIndex, int takenSlots, int boughtSlots) =>
        CreateEvent("storage_open").AddParam("Storage_index", storageIndex)
            .AddParam("Capacity", $"{takenSlots}_{boughtSlots}");

    /// <summary>
    /// OfType drops the null entries, so empty places in a selection are not reported and the list
    /// may be shorter than the input. ToList runs the query at once, so the event does not hold a
    /// lazy query over the caller's sequence.
    /// </summary>
    public AnalyticsEvent StorageHeroesUsed(IEnumerable<Creature?> heroes, SortSource source) =>
        CreateEvent("hero_storage_use").AddParam("Heroes", heroes.OfType<Creature>().Select(hero => new StorageHero(hero)).ToList())
            .AddParam("Source", source);

    /// <summary>
    /// The ascension is sent as Stars and heroIndex as Hero_id. Level, ascension and both slot
    /// counts are neighbouring integers of one type, so mind their order in a call.
    /// </summary>
    public AnalyticsEvent StorageUse(StorageAction storageAction, int level, int ascension, string heroConfigId, int heroIndex, int storageIndex,
        int takenSlots, int boughtSlots) =>
        CreateEvent("hero_storage").AddParam("Action", storageAction).AddParam("Level", level).AddParam("Stars", ascension)
            .AddParam("Hero", heroConfigId).AddParam("Hero_id", heroIndex).AddParam("Storage_index", storageIndex)
            .AddParam("Capacity", $"{takenSlots}_{boughtSlots}");

    /// <summary>
    /// Also the base of OpenHeroFilters, which adds Filters_selected to the result: the text "None"
    /// for a null filter set, otherwise the map from PrintSelectedFilters. Changes here reach both.
    /// </summary>
    public AnalyticsEvent OpenFilters(FilterAction action, FiltersSource source) =>
        CreateEvent("filter").AddParam("Action", action).AddParam("Source", source);

    /// <param name="currentFilter">What the player has chosen, when he saves it.</param>
    public AnalyticsEvent OpenHeroFilters(FilterAction action, FiltersSource source, HeroesFilterSet? currentFilter) =>
        OpenFilters(action, source).AddParam("Filters_selected", currentFilter == null ? "None" : PrintSelectedFilters(currentFilter));

    /// <summary>Each choice stands on a line of its own.</summary>
    public OrderedDictionary<string, string> PrintSelectedFilters(HeroesFilterSet filter)
    {
        // Puts a comma and a line break after each value, the last one included, so A and B give
        // "A,", a break, "B," and a break. An empty selection gives an empty text, but its key
        // stays in the map.
        static string Print<T>(IEnumerable<T> selected) => string.Concat(selected.Select(value => $"{value},\n"));
        // Every key is present whatever was chosen, in this order, so an unused filter shows as
        // empty instead of missing. A new kind of filter has to be added here by hand to be
        // reported.
        return new()
        {
            ["SelectedColors"] = Print(filter.SelectedColors),
            ["SelectedFactions"] = Print(filter.SelectedFactions),
            ["SelectedRarities"] = Print(filter.SelectedRarities),
            ["SelectedClasses"] = Print(filter.SelectedClasses),
            ["SelectedAscensions"] = Print(filter.SelectedAscensions),
            ["SelectedLocks"] = Print(filter.SelectedLocks),
            ["SelectedLeaderSkillStats"] = Print(filter.SelectedLeaderSkillStats),
            ["SelectedLeaderSkillAreas"] = Print(filter.SelectedLeaderSkillAreas),
            ["SelectedHeroSkills"] = Print(filter.SelectedHeroSkills),
            ["SelectedBuffSkills"] = Print(filter.SelectedBuffSkills),
            ["SelectedDebuffSkills"] = Print(filter.SelectedDebuffSkills),
            ["SelectedDummies"] = Print(filter.SelectedToggleDummiesOptions),
        };
    }

    public AnalyticsEvent SortItems(string type, SortSource source) => CreateEvent("sort").AddParam("Type", type).AddParam("Source", source);

    public AnalyticsEvent LexiconReward(LexiconAction action, string type, string setId, string color, string prize, int amount,
        CreatureRarity rarity) =>
        CreateEvent("lexicon_prize").AddParam("Action", action).AddParam("Type", type).AddParam("Set_id", setId).AddParam("Hero_color", color)
            .AddParam("Prize", prize).AddParam("Amount", amount).AddParam("Rarity", rarity);

    public AnalyticsEvent LexiconFilterClick(string type) => CreateEvent("lexicon_prize_switch").AddParam("Button", type);
}
