namespace Thornvale.Social.Events;

/// <summary>One battle of an event.</summary>
/// <param name="Stars">The best so far; 0 before the first victory.</param>
public sealed record EventBattleListItem(BattleConfig Config, bool IsUnlocked, int Stars)
{
    public string Id => Config.BattleKey.Id;

    /// <summary>Who waits at the end, each kind once, the strongest first.</summary>
    public IReadOnlyList<CreatureDescription> Enemies { get; } =
        [.. Config.Waves[^1].Enemies.DistinctBy(enemy => enemy.CreatureConfigId).OrderByDescending(enemy => (enemy.Ascension, enemy.Level, enemy.Rarity))];
}
