namespace Thornvale.Heroes.Details;

/// <summary>The signs of the gear sets that a hero wears whole. A tap tells more.</summary>
public sealed class ActiveSetsIcons : Component
{
    [SceneField] SetMedal[] _setIcons = [];
    [SceneField] Button _tooltipButton = null!;

    public Func<Task>? Clicked { get; set; }

    /// <param name="sets">A set that he wears twice stands here twice.</param>
    public void Setup(IReadOnlyList<string> sets)
    {
        Object.SetActive(sets.Count > 0);
        foreach (var (index, icon) in _setIcons.Index())
        {
            icon.Object.SetActive(index < sets.Count);
            if (index < sets.Count) icon.Setup(sets[index]);
        }
    }

    protected override void Awake() => _tooltipButton.Subscribe(() => Clicked?.Invoke() ?? Task.CompletedTask);
}

/// <summary>The sign of a gear set in a ring.</summary>
public sealed class SetMedal : Component
{
    [SceneField] ColoredIcon _icon = null!;

    public void Setup(string set) => _icon.Setup(set);
}
