namespace Thornvale.Client.Services.Filters;

/// <summary>What the player has chosen in a filter of heroes. An empty selection lets every hero pass.</summary>
public sealed class HeroesFilterSet
{
    public HashSet<TileColor> SelectedColors { get; } = [];
    public HashSet<CreatureFaction> SelectedFactions { get; } = [];
    public HashSet<CreatureRarity> SelectedRarities { get; } = [];
    public HashSet<CreatureClass> SelectedClasses { get; } = [];
    public HashSet<int> SelectedAscensions { get; } = [];
    public HashSet<CreatureLockFilter> SelectedLocks { get; } = [];
    public HashSet<HeroesLeaderSkillStatFilter> SelectedLeaderSkillStats { get; } = [];
    public HashSet<HeroesLeaderSkillAreaFilter> SelectedLeaderSkillAreas { get; } = [];
    public HashSet<HeroesSkillFilter> SelectedHeroSkills { get; } = [];
    public HashSet<HeroesStatusesBuffFilter> SelectedBuffSkills { get; } = [];
    public HashSet<HeroesStatusesDebuffFilter> SelectedDebuffSkills { get; } = [];
    public HashSet<ToggleDummiesOptionsFilter> SelectedToggleDummiesOptions { get; } = [];

    /// <param name="usual">A screen's own choice, which doesn't count as one of the player's.</param>
    public bool IsActive(CreatureLockFilter? usual = null) =>
        SelectedColors.Count + SelectedFactions.Count + SelectedRarities.Count + SelectedClasses.Count
        + SelectedAscensions.Count + SelectedLocks.Count(choice => choice != usual)
        + SelectedLeaderSkillStats.Count + SelectedLeaderSkillAreas.Count + SelectedHeroSkills.Count + SelectedBuffSkills.Count
        + SelectedDebuffSkills.Count + SelectedToggleDummiesOptions.Count > 0;

    public void Reset()
    {
        SelectedColors.Clear();
        SelectedFactions.Clear();
        SelectedRarities.Clear();
        SelectedClasses.Clear();
        SelectedAscensions.Clear();
        SelectedLocks.Clear();
        SelectedLeaderSkillStats.Clear();
        SelectedLeaderSkillAreas.Clear();
        SelectedHeroSkills.Clear();
        SelectedBuffSkills.Clear();
        SelectedDebuffSkills.Clear();
        SelectedToggleDummiesOptions.Clear();
    }
}
