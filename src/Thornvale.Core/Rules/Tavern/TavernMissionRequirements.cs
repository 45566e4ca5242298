using System.Globalization;

namespace Thornvale.Core.Rules;

/// <summary>What a mission wants of its team for the bonus: how far a team gets, and who would be best.</summary>
public sealed class TavernMissionRequirements
{
    readonly List<TavernMissionRequirement> _all;

    public TavernMissionRequirements(IReadOnlyList<ITavernMissionRequirementConfig> requirements, CreaturesConfig creatures)
    {
        _all = [.. requirements.Select(requirement => CreateRequirement(requirement, creatures))];
        TotalTargetProgress = _all.Sum(requirement => requirement.RequiredProgress);
        Update([]);
    }

    public IReadOnlyList<TavernMissionRequirement> All => _all;
    public int TotalTargetProgress { get; }
    public int TotalCurrentProgress { get; private set; }
    public bool Fulfilled => TotalCurrentProgress >= TotalTargetProgress;

    public void Update(IReadOnlyCollection<Creature> team)
    {
        foreach (var requirement in _all) requirement.UpdateCurrentProgress(team);
        TotalCurrentProgress = _all.Sum(requirement => requirement.CurrentProgress);
    }

    /// <summary>The team that brings most of what is wanted; those who bring nothing fill its last places.</summary>
    public List<Creature> GetMostAccurateTeam(IEnumerable<Creature> heroes, int count)
    {
        Creature[] candidates = [.. heroes.Where(hero => !hero.LockedBy.Contains(CapturingFeature.TAVERN_MISSION))
            .OrderByDescending(hero => _all.Count(requirement => requirement.AnyRequirementMeet(hero)))];
        var team = new List<Creature>(count);
        Update(team);
        FillWithBestMatchingHeroes(count, team, candidates);
        RemoveLeastUsefulHeroes(team);
        FillWithBestMatchingHeroes(count, team, candidates);
        team.AddRange(candidates.Reverse().Except(team).Take(count - team.Count).ToArray());
        Update(team);
        return team;
    }

    void FillWithBestMatchingHeroes(int count, List<Creature> team, Creature[] candidates)
    {
        foreach (var hero in candidates)
        {
            if (Fulfilled || team.Count >= count) return;
            if (team.Contains(hero) || _all.TrueForAll(requirement => requirement.RequirementForHeroCurrentlyMeet(hero))) continue;
            team.Add(hero);
            Update(team);
        }
    }

    /// <summary>Those whose part the others can take over.</summary>
    void RemoveLeastUsefulHeroes(List<Creature> team)
    {
        var most = TotalCurrentProgress;
        foreach (var hero in team.ToArray())
        {
            team.Remove(hero);
            Update(team);
            if (TotalCurrentProgress < most) team.Add(hero);
        }
        Update(team);
    }

    static TavernMissionRequirement CreateRequirement(ITavernMissionRequirementConfig requirement, CreaturesConfig creatures) => requirement switch
    {
        TavernMissionColorRequirementConfig { Colors: var colors } => Of(TavernMissionRequirementType.COLOR, colors, (hero, color) => hero.Color == color),
        TavernMissionFactionRequirementConfig { Factions: var factions } => Of(TavernMissionRequirementType.FACTION, factions,
            (hero, faction) => (creatures.GetCreatureConfig(hero.CreatureConfigId)?.Faction ?? default) == faction),
        TavernMissionClassRequirementConfig { Classes: var classes } => Of(TavernMissionRequirementType.CLASS, classes, (hero, kind) => hero.Class == kind),
        TavernMissionStarsRequirementConfig { Stars: var stars } => Of(TavernMissionRequirementType.STARS, stars, (hero, least) => hero.Ascension >= least),
        TavernMissionRarityRequirementConfig { Rarities: var rarities } => Of(TavernMissionRequirementType.RARITY, rarities, (hero, least) => hero.Rarity >= least),
        TavernMissionPowerRequirementConfig { Power: var power } => Of(TavernMissionRequirementType.POWER, power, (hero, least) => hero.Power >= least),
        _ => throw new ArgumentOutOfRangeException(nameof(requirement), requirement, "Nobody knows such a requirement."),
    };

    static TavernMissionRequirement Of<T>(TavernMissionRequirementType type, IReadOnlyList<T> parameters, Func<Creature, T, bool> meets) where T : IConvertible =>
        new(type, parameters.Select(parameter => new TavernMissionRequirement.Progress(parameter.ToString(CultureInfo.InvariantCulture),
            parameter.ToInt32(CultureInfo.InvariantCulture), hero => meets(hero, parameter))));
}
