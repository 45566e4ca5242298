namespace Thornvale.Shop.Notices;

/// <summary>Heroes who belong together, side by side.</summary>
public sealed class HeroGroup : Component
{
    [SceneField] SceneObject _heroes = null!;
    [SceneField] Template _hero = null!;
    readonly List<HeroWithName> _shown = [];

    public void Setup(IReadOnlyList<CreatureConfig> heroes, Func<CreatureConfig, Task> clicked)
    {
        while (_shown.Count < heroes.Count) _shown.Add(_hero.Instantiate<HeroWithName>(_heroes));
        foreach (var (index, view) in _shown.Index())
        {
            view.Object.SetActive(index < heroes.Count);
            if (index < heroes.Count) view.Setup(heroes[index], () => clicked(heroes[index]));
        }
    }
}
