namespace Thornvale.Client.Services.Settings;

/// <summary>The player's own choices on this computer. Those that are asked often stand here as properties.</summary>
public sealed class SettingsManager
{
    public const string SOUNDS_KEY = "sounds";
    public const string MUSIC_KEY = "music";
    public const string CHEVRONS_KEY = "chevrons";
    public const string HINTS_KEY = "hints";
    public const string GLOBAL_CHAT = "global_chat";
    public const string BATTLE_CHAT = "battle_chat";
    public const string CHAT_TAB = "chat_tab";
    public const string LANGUAGE = "language";
    public const string HEROES_COLLECTION_FILTER = "heroes_collection_filter";
    public const string GEAR_COLLECTION_SORT = "gear_collection_sort";
    public const string HEROES_LEVELUP_FILTER = "heroes_levelup_filter";
    public const string HEROES_ASCENSION_FILTER = "heroes_ascension_filter";
    public const string SKILL_LEVEL_UP_FILTER = "skill_level_up_filter";
    public const string HEROES_SKILL_TREE_FILTER = "heroes_skill_tree_filter";
    public const string ARENA_HEROES_FILTER = "arena_heroes_filter";
    public const string TEAMSELECTION_HEROES_FILTER = "teamselection_heroes_filter";
    public const string MULTI_BATTLE_HEROES_SORTING = "MultiBattleHeroesSorting";
    public const string PLAYTIME = "Playtime";
    public const string INITIAL_TAG_TIME = "InitialTagTime";
    public const string AUTOPLAY = "autoplay";
    public const string SPEED_UP = "speedUp";
    public const string TITAN_SPEED_UP = "titanSpeedUp";
    public const string PVP_SPEED_UP = "pvpSpeedUp";
    public const string GUILD_WAR_SPEED_UP = "guildWarSpeedUp";
    public const string EVENT_SPEED_UP = "eventSpeedUp";
    public const string SPARRING_SPEED_UP = "sparringSpeedUp";
    public const string TEST_PVP_DEFENSE_TEAM_SPEED_UP = "testPvpDefenseTeamSpeedUp";
    public const string TEST_DEFENSE_GUILD_WAR_BATTLE_SPEED_UP = "testDefenseGuildWarBattleSpeedUp";
    public const string MULTI_BATTLE_CONTINUE_AFTER_ALL_HEROES_LEVELS_MAXED = "ContinueAfterAllHeroesLevelsMaxed";
    public const string MULTI_BATTLE_CONTINUE_AFTER_LOSE_BATTLE = "ContinueAfterLoseBattle";
    public const string MULTI_BATTLE_AUTO_REFILL_ENERGY = "AutoRefillEnergy";
    public const string MULTI_BATTLE_SELL_GEAR_WITH_STARS_1 = "SellGearWithStars_1";
    public const string MULTI_BATTLE_SELL_GEAR_WITH_STARS_2 = "SellGearWithStars_2";
    public const string MULTI_BATTLE_SELL_GEAR_WITH_STARS_3 = "SellGearWithStars_3";
    public const string MULTI_BATTLE_SELL_GEAR_WITH_STARS_4 = "SellGearWithStars_4";
    public const string MULTI_BATTLE_SELL_GEAR_WITH_STARS_5 = "SellGearWithStars_5";
    public const string MULTI_BATTLE_SELL_GEAR_WITH_STARS_6 = "SellGearWithStars_6";
    public const string MULTI_BATTLE_SELL_COMMON_GEAR_WITH_STARS = "SellCommonGearWithStars";
    public const string MULTI_BATTLE_SELL_UNCOMMON_GEAR_WITH_STARS = "SellUncommonGearWithStars";
    public const string MULTI_BATTLE_SELL_RARE_GEAR_WITH_STARS = "SellRareGearWithStars";
    public const string MULTI_BATTLE_SELL_EPIC_GEAR_WITH_STARS = "SellEpicGearWithStars";
    public const string MULTI_BATTLE_SELL_LEGENDARY_GEAR_WITH_STARS = "SellLegendaryGearWithStars";
    public const string BATTLE_STATS_ADVANCED_VIEW = "AdvancedView";
    public const string SKIP_GEAR_REROLL_CONFIRMATION = "SKIP_GEAR_REROLL_CONFIRMATION";
    public const string DONT_SHOW_UPGRADE_SKILL_TREE_MAIN_STAT_WINDOW = "DONT_SHOW_UPGRADE_SKILL_TREE_MAIN_STAT_WINDOW";
    public const string SHOW_UPGRADE_MAIN_STAT_PANEL_HELP = "SHOW_UPGRADE_MAIN_STAT_PANEL_HELP_UPGRADE_MAIN_STAT_PANEL";

    /// <summary>What belongs to an account and not to the computer.</summary>
    static readonly string[] AccountKeys =
    [
        SOUNDS_KEY, MUSIC_KEY, CHEVRONS_KEY, HINTS_KEY, GLOBAL_CHAT, BATTLE_CHAT, CHAT_TAB, AUTOPLAY, HEROES_COLLECTION_FILTER,
        GEAR_COLLECTION_SORT, HEROES_LEVELUP_FILTER, HEROES_ASCENSION_FILTER, SKILL_LEVEL_UP_FILTER, HEROES_SKILL_TREE_FILTER, ARENA_HEROES_FILTER,
        TEAMSELECTION_HEROES_FILTER, MULTI_BATTLE_HEROES_SORTING, PLAYTIME, INITIAL_TAG_TIME, SPEED_UP, PVP_SPEED_UP, TEST_PVP_DEFENSE_TEAM_SPEED_UP,
        TITAN_SPEED_UP, MULTI_BATTLE_SELL_GEAR_WITH_STARS_1, MULTI_BATTLE_SELL_GEAR_WITH_STARS_2, MULTI_BATTLE_SELL_GEAR_WITH_STARS_3,
        MULTI_BATTLE_SELL_GEAR_WITH_STARS_4, MULTI_BATTLE_SELL_GEAR_WITH_STARS_5, MULTI_BATTLE_SELL_GEAR_WITH_STARS_6,
        MULTI_BATTLE_CONTINUE_AFTER_ALL_HEROES_LEVELS_MAXED, MULTI_BATTLE_CONTINUE_AFTER_LOSE_BATTLE, MULTI_BATTLE_AUTO_REFILL_ENERGY,
        SKIP_GEAR_REROLL_CONFIRMATION, MULTI_BATTLE_SELL_COMMON_GEAR_WITH_STARS, MULTI_BATTLE_SELL_UNCOMMON_GEAR_WITH_STARS,
        MULTI_BATTLE_SELL_EPIC_GEAR_WITH_STARS, MULTI_BATTLE_SELL_RARE_GEAR_WITH_STARS, MULTI_BATTLE_SELL_LEGENDARY_GEAR_WITH_STARS,
        DONT_SHOW_UPGRADE_SKILL_TREE_MAIN_STAT_WINDOW, SHOW_UPGRADE_MAIN_STAT_PANEL_HELP,
    ];

    readonly SettingsStore _store;
    readonly SignalBus _signalBus;
    readonly TimeProvider _time;

    public SettingsManager(SettingsStore store, SignalBus signalBus, TimeProvider time)
    {
        (_store, _signalBus, _time) = (store, signalBus, time);
        signalBus.Subscribe<OnAccountChangedSignal>(ResetPreferences);
        signalBus.Subscribe<OnConnectionStateChangedSignal>(signal =>
        {
            if (signal.Connected) AfterWrite(changed: true); // perhaps in another window, where he has played meanwhile
        });
        LoadPreferences();
    }

    public bool SoundsEnabled { get; private set; }
    public bool MusicEnabled { get; private set; }
    public bool ChevronsEnabled { get; private set; }
    public bool HintsEnabled { get; private set; }
    public bool GlobalChatEnabled { get; private set; }
    public bool BattleChatEnabled { get; private set; }
    public int ChatTab { get; private set; }
    public int HeroesCollectionFilter { get; private set; }
    public int GearCollectionSort { get; private set; }
    public int HeroesLevelUpFilter { get; private set; }
    public int HeroesAscensionFilter { get; private set; }
    public int SkillLevelUpFilter { get; private set; }
    public int HeroesSkillTreeFilter { get; private set; }
    public int ArenaHeroesFilter { get; private set; }
    public int TeamSelectionFilter { get; private set; }
    public int MultiBattleHeroesSorting { get; private set; }
    public int Playtime { get; private set; }
    public int InitialTagTime { get; private set; }

    public void LoadPreferences()
    {
        SoundsEnabled = GetBool(SOUNDS_KEY, true);
        MusicEnabled = GetBool(MUSIC_KEY, true);
        ChevronsEnabled = GetBool(CHEVRONS_KEY, true);
        HintsEnabled = GetBool(HINTS_KEY, true);
        GlobalChatEnabled = GetBool(GLOBAL_CHAT, true);
        BattleChatEnabled = GetBool(BATTLE_CHAT, true);
        ChatTab = _store.GetInt(CHAT_TAB, 1);
        HeroesCollectionFilter = _store.GetInt(HEROES_COLLECTION_FILTER);
        GearCollectionSort = _store.GetInt(GEAR_COLLECTION_SORT);
        HeroesLevelUpFilter = _store.GetInt(HEROES_LEVELUP_FILTER);
        HeroesAscensionFilter = _store.GetInt(HEROES_ASCENSION_FILTER);
        SkillLevelUpFilter = _store.GetInt(SKILL_LEVEL_UP_FILTER);
        HeroesSkillTreeFilter = _store.GetInt(HEROES_SKILL_TREE_FILTER);
        ArenaHeroesFilter = _store.GetInt(ARENA_HEROES_FILTER);
        TeamSelectionFilter = _store.GetInt(TEAMSELECTION_HEROES_FILTER);
        MultiBattleHeroesSorting = _store.GetInt(MULTI_BATTLE_HEROES_SORTING);
        Playtime = _store.GetInt(PLAYTIME);
        InitialTagTime = _store.GetInt(INITIAL_TAG_TIME);
    }

    public int GetPreference(string name, int defaultValue = 0) => _store.GetInt(name, defaultValue);
    public bool GetBool(string name, bool defaultValue) => _store.GetBool(name, defaultValue);
    public string GetString(string name, string defaultValue) => _store.GetString(name, defaultValue)!;

    public void SetPreference(string name, string value)
    {
        var changed = GetString(name, "") != value;
        _store.SetString(name, value);
        AfterWrite(changed);
    }

    public void SetPreference(string name, bool value) => SetPreference(name, value ? 1 : 0);

    /// <summary>The first value of a setting is no change.</summary>
    public void SetPreference(string name, int value)
    {
        var changed = _store.GetInt(name, value) != value;
        _store.SetInt(name, value);
        AfterWrite(changed);
    }

    /// <summary>For the rest of the day.</summary>
    public void SaveSkipGearRerollConfirmation() => _store.SetInt(SKIP_GEAR_REROLL_CONFIRMATION, Today);
    public bool ShouldSkipGearRerollConfirmation() => _store.GetInt(SKIP_GEAR_REROLL_CONFIRMATION) >= Today;

    /// <summary>For another account.</summary>
    public void ResetPreferences()
    {
        _store.Delete(AccountKeys);
        LoadPreferences();
    }

    int Today => DaytimeHelper.FromDateTimeOffset(_time.GetLocalNow());

    void AfterWrite(bool changed)
    {
        LoadPreferences();
        if (changed) _signalBus.Fire(new OnLocalSettingsChangedSignal());
    }
}
