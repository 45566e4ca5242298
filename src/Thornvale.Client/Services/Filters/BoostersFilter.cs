namespace Thornvale.Client.Services.Filters;

/// <summary>The kinds of boosters that a list shows; at first all of them.</summary>
public sealed class BoostersFilter
{
    public static IReadOnlyList<BoosterCategory> All { get; } = [BoosterCategory.SUPPORT, BoosterCategory.OFFENSIVE, BoosterCategory.DEFENSIVE];

    public List<BoosterCategory> CurrentFilter { get; set; } = [.. All];

    public bool CheckIfActive() => All.Except(CurrentFilter).Any();
}
