namespace Thornvale.Core.Rules;

/// <summary>One kind of thing that a mission wants of its team. Each hero can bring one of them.</summary>
public sealed class TavernMissionRequirement(TavernMissionRequirementType type, IEnumerable<TavernMissionRequirement.Progress> parameters)
{
    /// <summary>The hardest are tried first, so that nobody wastes his strength on an easy one.</summary>
    readonly Progress[] _progress = [.. parameters.OrderByDescending(parameter => parameter.Value)];

    /// <param name="name">An enumerator, or a number.</param>
    public sealed class Progress(string name, int value, Predicate<Creature> meets)
    {
        public string Name => name;
        public int Value => value;
        public bool Fulfilled { get; internal set; }
        public bool MeetsRequirement(Creature hero) => meets(hero);
    }

    public TavernMissionRequirementType Type => type;
    public IReadOnlyList<Progress> Parameters => _progress;
    public int RequiredProgress => _progress.Length;
    public int CurrentProgress => _progress.Count(entry => entry.Fulfilled);

    public void UpdateCurrentProgress(IEnumerable<Creature> team)
    {
        ResetCurrentProgress();
        foreach (var hero in team.OrderByDescending(hero => hero.Rarity))
            if (Array.Find(_progress, entry => !entry.Fulfilled && entry.MeetsRequirement(hero)) is { } met) met.Fulfilled = true;
    }

    public void ResetCurrentProgress()
    {
        foreach (var entry in _progress) entry.Fulfilled = false;
    }

    public bool AnyRequirementMeet(Creature hero) => Array.Exists(_progress, entry => entry.MeetsRequirement(hero));

    /// <summary>The hero would add nothing.</summary>
    public bool RequirementForHeroCurrentlyMeet(Creature hero) => Array.TrueForAll(_progress, entry => entry.Fulfilled || !entry.MeetsRequirement(hero));
}
