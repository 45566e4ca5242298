namespace Thornvale.Client.Services.Filters;

/// <summary>
/// Narrows a list of heroes. Each screen has one of its own, and lets the player change it in the window of filters. Within a kind of
/// choice any match will do, and a hero must match each kind.
/// </summary>
public sealed class HeroesFilter(HeroTagService heroTagService, GameConfig config)
{
    static readonly CapturingFeature[] Busy =
        [CapturingFeature.HERO_LOCKED, CapturingFeature.TRAINING_ARENA, CapturingFeature.GUILD_WAR_TEAM, CapturingFeature.PVP_DEFENDER];

    public HeroesFilterSet CurrentFilter { get; private set; } = new();

    public void SaveFilter(HeroesFilterSet filter) => CurrentFilter = filter;
    public void Reset() => CurrentFilter.Reset();
    /// <summary>For the items behind the heroes.</summary>
    public bool ContainsColor(TileColor color) => Allows(CurrentFilter.SelectedColors, color);
    public bool HidesItems => CurrentFilter.SelectedToggleDummiesOptions.Contains(ToggleDummiesOptionsFilter.HIDE_DUMMIES);
    public bool IsAnyFilterActive(CreatureLockFilter? usual = null) => CurrentFilter.IsActive(usual);

    public List<Creature> FilterCreatures(IReadOnlyCollection<Creature> heroes)
    {
        heroTagService.PrepareTags(heroes);
        return [.. heroes.Where(hero => config.CreaturesConfig.GetCreatureConfig(hero.CreatureConfigId) is { } kind
            && Passes(kind, kind.Color, kind.Rarity, hero.Ascension)
            && PassesLocks(kind, hero.LockedBy, kind.LeaderSkillConfigId, locked => !locked.Contains(CapturingFeature.HERO_LOCKED)))];
    }

    /// <summary>The same for kinds of heroes, which are not the player's.</summary>
    /// <param name="kindOf">The kind that an entry shows.</param>
    public List<T> FilterHeroStates<T>(IReadOnlyCollection<T> entries, Func<T, CreatureConfig?> kindOf)
    {
        heroTagService.PrepareTags(entries.Select(kindOf).OfType<CreatureConfig>());
        return [.. entries.Where(entry => kindOf(entry) is { } kind
            && Passes(kind, kind.Color, kind.Rarity, ascension: 0)
            && PassesLocks(kind, [], kind.LeaderSkillConfigId, _ => true))];
    }

    /// <summary>For lists that use heroes up: there only those without any duty are unlocked, and experience items stand behind the heroes.</summary>
    public List<Creature> FilterHeroTab(IReadOnlyCollection<Creature> heroes)
    {
        if (CurrentFilter.SelectedToggleDummiesOptions.FirstOrDefault(ToggleDummiesOptionsFilter.HIDE_DUMMIES) == ToggleDummiesOptionsFilter.SHOW_DUMMIES) return [];
        heroTagService.PrepareTags(heroes);
        return [.. heroes.Where(hero => config.CreaturesConfig.GetCreatureConfig(hero.CreatureConfigId) is { } kind
            && Passes(kind, hero.Color, hero.Rarity, hero.Ascension)
            && PassesLocks(kind, hero.LockedBy, hero.LeaderSkillConfigId, locked => !locked.Intersect(Busy).Any()))];
    }

    bool Passes(CreatureConfig hero, TileColor color, CreatureRarity rarity, int ascension) =>
        Allows(CurrentFilter.SelectedColors, color)
        && Allows(CurrentFilter.SelectedAscensions, ascension)
        && Allows(CurrentFilter.SelectedRarities, rarity)
        && Allows(CurrentFilter.SelectedFactions, hero.Faction)
        && Allows(CurrentFilter.SelectedClasses, hero.Class)
        && PassesSkills(hero, CurrentFilter.SelectedLeaderSkillStats)
        && PassesSkills(hero, CurrentFilter.SelectedLeaderSkillAreas)
        && PassesSkills(hero, CurrentFilter.SelectedHeroSkills)
        && PassesStatuses(hero);

    bool PassesLocks(CreatureConfig kind, CapturingFeature[] locked, string leaderSkill, Predicate<CapturingFeature[]> isUnlocked) =>
        CurrentFilter.SelectedLocks.Count == 0 || CurrentFilter.SelectedLocks.Any(choice => choice switch
        {
            CreatureLockFilter.LOCKED => locked.Contains(CapturingFeature.HERO_LOCKED),
            CreatureLockFilter.UNLOCKED => isUnlocked(locked),
            CreatureLockFilter.TRAINING => locked.Contains(CapturingFeature.TRAINING_ARENA),
            CreatureLockFilter.FUSION => config.RecipesConfig.IsIngredient(kind.CreatureConfigId),
            CreatureLockFilter.LEADER => leaderSkill.Length > 0,
            CreatureLockFilter.ARENA => locked.Contains(CapturingFeature.PVP_DEFENDER),
            _ => false,
        });

    bool PassesSkills<T>(CreatureConfig hero, HashSet<T> selected) where T : struct, Enum => selected.Count == 0 || HasAny(hero, selected);

    /// <summary>Any of the buffs and debuffs will do.</summary>
    bool PassesStatuses(CreatureConfig hero)
    {
        var (buffs, debuffs) = (CurrentFilter.SelectedBuffSkills, CurrentFilter.SelectedDebuffSkills);
        return buffs.Count + debuffs.Count == 0 || HasAny(hero, buffs) || HasAny(hero, debuffs);
    }

    bool HasAny<T>(CreatureConfig hero, HashSet<T> selected) where T : struct, Enum => selected.Any(value => heroTagService.Has(hero, value));
    static bool Allows<T>(HashSet<T> selected, T value) => selected.Count == 0 || selected.Contains(value);
}
