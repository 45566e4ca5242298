namespace Thornvale.Heroes.Index.Catalogue;

/// <summary>Heroes side by side.</summary>
public sealed class HeroCardsPresenter : Component
{
    [SceneField] HeroesIndexCardItemPresenter[] _cards = [];

    public void Setup(IReadOnlyList<HeroState> heroes, Action<HeroState> clicked)
    {
        foreach (var (index, card) in _cards.Index())
        {
            card.Object.SetActive(index < heroes.Count);
            if (index < heroes.Count) card.Setup(heroes[index], clicked);
        }
    }
}
