namespace Thornvale.Heroes.Growth.Awakening;

/// <summary>Awakens heroes, and knows what that gives them.</summary>
public sealed class AwakeningService(CreatureAwakeningMessage creatureAwakening, CreatureAwakeningStatModificationsMessage statModifications,
    LexiconCreatureAwakeningStatModificationsMessage statModificationsOfKind)
{
    public async Task<Result> PerformAwakening(int heroId) => await creatureAwakening.DecideAsync(new() { Id = heroId });

    /// <summary>One for each step; none when the server does not answer.</summary>
    public async Task<IReadOnlyList<AwakeningStatModifier>> GetAwakeningStatModifications(int heroId, CancellationToken cancel) =>
        (await statModifications.SendAsync(new() { Id = heroId }, cancel)) is { Success: true } answer ? answer.Response!.StatModifications : [];

    /// <summary>The same for a hero whom the player may not have.</summary>
    public async Task<IReadOnlyList<AwakeningStatModifier>> GetAwakeningStatModifications(string creatureConfigId) =>
        (await statModificationsOfKind.SendAsync(new() { Id = creatureConfigId })) is { Success: true } answer ? answer.Response.StatModifications : [];

    /// <summary>What the next step gives; to a hero who is wide awake, all that the steps have given.</summary>
    public static IReadOnlyList<StatisticsModification> OfNextStep(Creature hero, IReadOnlyList<AwakeningStatModifier> steps) =>
        hero.Awakening < steps.Count ? steps[hero.Awakening].Modifiers
        : [.. steps.SelectMany(step => step.Modifiers).GroupBy(bonus => bonus.Statistics)
            .Select(bonus => new StatisticsModification
            {
                Statistics = bonus.Key, ModificationType = bonus.Last().ModificationType, Value = bonus.Sum(one => one.Value),
            })];

    public static IReadOnlyList<StatisticsModification> OfLastStep(Creature hero, IReadOnlyList<AwakeningStatModifier> steps) =>
        steps.ElementAtOrDefault(hero.Awakening - 1)?.Modifiers ?? [];
}
