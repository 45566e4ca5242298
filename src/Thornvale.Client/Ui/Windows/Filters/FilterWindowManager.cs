using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Filters;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Client.Ui.Windows;

/// <summary>
/// Makes the window of filters for each kind of list: <c>if (await filterWindows.CreateGearFilterWindow(filter.CurrentFilterSet).Choose()) Refresh();</c>
/// </summary>
public sealed class FilterWindowManager(WindowStack windowStack, AnalyticsManager analytics, GameConfig config, HeroTagService heroTags)
{
    static readonly TileColor[] Colors = [TileColor.RED, TileColor.GREEN, TileColor.BLUE, TileColor.YELLOW, TileColor.PURPLE, TileColor.NEUTRAL];
    static readonly CreatureFaction[] Factions =
    [
        CreatureFaction.FOREST_KEEPERS, CreatureFaction.DESERT_NOMADS, CreatureFaction.EMPIRE, CreatureFaction.DARK_FOLLOWERS, CreatureFaction.SLAVIC,
        CreatureFaction.WANDERING_TRIBES, CreatureFaction.FAR_EAST, CreatureFaction.ASTRAL, CreatureFaction.ISLANDERS,
    ];
    static readonly CreatureRarity[] Rarities = AllBut(CreatureRarity.UNDEFINED);
    static readonly CreatureClass[] Classes = AllBut(CreatureClass.UNDEFINED);
    static readonly HeroesLeaderSkillStatFilter[] LeaderStats =
    [
        HeroesLeaderSkillStatFilter.ATTACK, HeroesLeaderSkillStatFilter.DEFENSE, HeroesLeaderSkillStatFilter.SPEED, HeroesLeaderSkillStatFilter.CRI_CHANCE,
        HeroesLeaderSkillStatFilter.CRI_DAMAGE, HeroesLeaderSkillStatFilter.RESISTANCE, HeroesLeaderSkillStatFilter.ACCURACY,
        HeroesLeaderSkillStatFilter.MANA, HeroesLeaderSkillStatFilter.HEALTH,
    ];
    static readonly GearFilter.GearStats[] AllStats = AllBut(GearFilter.GearStats.NONE);

    // Heroes

    public FilterWindow CreateHeroesFilterWindowDefault(HeroesFilterSet filter, FiltersSource source, HeroesFilterOptionsSaver? saver = null) =>
        Heroes(filter, source, saver, hasAscensions: true, Enum.GetValues<CreatureLockFilter>());

    /// <summary>For lists with experience items behind the heroes.</summary>
    public FilterWindow CreateHeroesFilterWindowWithDummies(HeroesFilterSet filter, FiltersSource source, HeroesFilterOptionsSaver? saver = null) =>
        CreateHeroesFilterWindowDefault(filter, source, saver)
            .With("filters.dummies", Enum.GetValues<ToggleDummiesOptionsFilter>(), filter.SelectedToggleDummiesOptions);

    /// <summary>For heroes whom the player may not have.</summary>
    public FilterWindow CreateLexiconHeroesFilterWindow(HeroesFilterSet filter, HeroesFilterOptionsSaver? saver = null) =>
        Heroes(filter, FiltersSource.LEXICON, saver, hasAscensions: false, [CreatureLockFilter.FUSION, CreatureLockFilter.LEADER]);

    public FilterWindow CreateSacrificeHeroesFilterWindow(HeroesFilterSet filter) => new FilterWindow(windowStack, Report(filter, FiltersSource.SACRIFICE))
        .With("filters.ascension", [1, 2, 3, 4, 5, 6], filter.SelectedAscensions)
        .With("filters.lock", Enum.GetValues<CreatureLockFilter>(), filter.SelectedLocks);

    FilterWindow Heroes(HeroesFilterSet filter, FiltersSource source, HeroesFilterOptionsSaver? saver, bool hasAscensions, CreatureLockFilter[] locks)
    {
        var window = new FilterWindow(windowStack, Report(filter, source), saver)
            .With("filters.color", Known(Colors), filter.SelectedColors)
            .With("filters.rarity", Known(Rarities), filter.SelectedRarities);
        if (hasAscensions) window.With("filters.ascension", [1, 2, 3, 4, 5, 6], filter.SelectedAscensions);
        return window
            .With("filters.class", Known(Classes), filter.SelectedClasses)
            .With("filters.faction", Known(Factions), filter.SelectedFactions)
            .With("filters.lock", locks, filter.SelectedLocks)
            .With("filters.leader_stat", Known(LeaderStats), filter.SelectedLeaderSkillStats)
            .With("filters.leader_area", Known(Enum.GetValues<HeroesLeaderSkillAreaFilter>()), filter.SelectedLeaderSkillAreas)
            .With("filters.skill", Known(Enum.GetValues<HeroesSkillFilter>()), filter.SelectedHeroSkills)
            .WithExpandable("filters.buff", Known(Enum.GetValues<HeroesStatusesBuffFilter>()), filter.SelectedBuffSkills, saver?.IsBuffExpanded ?? false)
            .WithExpandable("filters.debuff", Known(Enum.GetValues<HeroesStatusesDebuffFilter>()), filter.SelectedDebuffSkills, saver?.IsDebuffExpanded ?? false);
    }

    /// <summary>Those of the values that any of the game's heroes has.</summary>
    T[] Known<T>(T[] values) where T : struct, Enum
    {
        CreatureConfig[] heroes = [.. config.GetLexiconHeroes()];
        heroTags.PrepareTags(heroes);
        return Array.FindAll(values, value => Array.Exists(heroes, hero => heroTags.Has(hero, value)));
    }

    Action<FilterAction> Report(HeroesFilterSet filter, FiltersSource source) => action =>
        analytics.Send(analytics.GamePreparationEvents.OpenHeroFilters(action, source, action == FilterAction.SAVE ? filter : null));

    // Items

    public FilterWindow CreateGearFilterWindow(GearFilterSet filter) => new FilterWindow(windowStack, Report(FiltersSource.GEAR))
        .WithCheckBoxes("filters.gear", Enum.GetValues<GearFilter.GearCheckBox>(), filter.SelectedCheckBoxes)
        .With("filters.slot", [.. AllBut(GearSlotType.UNDEFINED).Order()], filter.SelectedSlotTypes)
        .With("filters.set", [.. config.GearSetConfig.Where(HasEffect).Select(set => set.SetConfigId)], filter.SelectedSets)
        .With("filters.rank", [.. Enum.GetValues<GearFilter.GearRank>().OrderDescending()], filter.SelectedRanks)
        .With("filters.rarity", Rarities, filter.SelectedRarities)
        .With("filters.main_stat", AllStats, filter.SelectedMainStats)
        .With(AdditionalStat("filters.additional_stat"), [filter.SelectedAdditionalStat], chosen => filter.SelectedAdditionalStat = chosen.FirstOrDefault())
        .With(AdditionalStat("filters.additional_stat_2"), [filter.SelectedAdditionalStat2], chosen => filter.SelectedAdditionalStat2 = chosen.FirstOrDefault());

    static FilterSection<GearFilter.GearStats> AdditionalStat(string titleIds) => new(titleIds, AllStats) { SingleChoice = true };
    static bool HasEffect(GearSetConfig set) => set.SetEffect.Exists(effect => effect.EffectType != GearSetConfig.EffectType.UNDEFINED);

    /// <param name="areSpecialFiltersActive">For the player's own relics.</param>
    public FilterWindow CreateRelicFilterWindow(RelicFilterSet filter, bool areSpecialFiltersActive)
    {
        RelicConfig[] relics = [.. config.GetLexiconRelics()];
        var window = new FilterWindow(windowStack, _ => { })
            .With("filters.rarity", [.. relics.Select(relic => relic.Rarity).Distinct().Order()], filter.SelectedRarities)
            .With("filters.role", [.. relics.Select(relic => relic.Role).Distinct().Order()], filter.SelectedRoles);
        if (areSpecialFiltersActive)
            window.WithCheckBoxes("filters.relic", Enum.GetValues<RelicFilterSet.SpecialFilters>(), filter.SelectedSpecialFilters);
        return window
            .With("filters.color", Known(Colors), filter.SelectedColors)
            .With("filters.faction", Known(Factions), filter.SelectedFactions)
            .With("filters.class", Known(Classes), filter.SelectedClasses);
    }

    public FilterWindow CreateMembersFilterWindow(MembersFilter filter) => new FilterWindow(windowStack, _ => { })
        .With("filters.war_member", Enum.GetValues<MembersFilter.MemberStatus>(), filter.MemberStatuses);

    public FilterWindow CreateBoostersFilterWindow(BoostersFilter filter) => new FilterWindow(windowStack, Report(FiltersSource.TEAM_SELECTION_BOOSTERS))
        .With(new("filters.category", [.. BoostersFilter.All]), filter.CurrentFilter,
            chosen => filter.CurrentFilter = [.. chosen.Count > 0 ? chosen : BoostersFilter.All]);

    public FilterWindow CreateInboxFilterWindow(InboxFilter filter) => new FilterWindow(windowStack, Report(FiltersSource.INBOX))
        .With("filters.category", [.. InboxFilter.DefaultCategories], filter.CurrentFilter);

    public FilterWindow CreateSquadsFilterWindow(SquadsFilter filter) => new FilterWindow(windowStack, _ => { })
        .With("filters.squad.place", Enum.GetValues<SquadsFilter.SetStatus>(), filter.SetStatuses)
        .With("filters.rarity", [CreatureRarity.RARE, CreatureRarity.EPIC, CreatureRarity.LEGENDARY], filter.Rarities)
        .With("filters.squad.fights", Enum.GetValues<SquadsFilter.WinRatio>(), filter.WinRatios)
        .WithCheckBoxes("filters.squad.owner", Enum.GetValues<SquadsFilter.CheckBox>(), filter.CheckBoxes);

    Action<FilterAction> Report(FiltersSource source) => action => analytics.Send(analytics.GamePreparationEvents.OpenFilters(action, source));

    static T[] AllBut<T>(T undefined) where T : struct, Enum => Array.FindAll(Enum.GetValues<T>(), value => !value.Equals(undefined));
}
