namespace Thornvale.Heroes.Growth.Awakening;

/// <summary>What a step of awakening gives, side by side.</summary>
public sealed class AwakeningBonuses : Component
{
    [SceneField] Template _bonus = null!;
    readonly List<AwakeningBonus> _shown = [];

    public void Setup(IReadOnlyList<StatisticsModification> bonuses)
    {
        while (_shown.Count < bonuses.Count) _shown.Add(_bonus.Instantiate<AwakeningBonus>(Object));
        foreach (var (index, view) in _shown.Index())
        {
            view.Object.SetActive(index < bonuses.Count);
            if (index < bonuses.Count) view.Setup(bonuses[index]);
        }
    }
}
