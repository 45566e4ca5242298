namespace Thornvale.Heroes.Index.Catalogue;

/// <summary>Relics side by side.</summary>
public sealed class RelicCardsPresenter : Component
{
    [SceneField] RelicsIndexCardItemPresenter[] _cards = [];

    public void Setup(IReadOnlyList<RelicState> relics, Action<RelicState> clicked)
    {
        foreach (var (index, card) in _cards.Index())
        {
            card.Object.SetActive(index < relics.Count);
            if (index < relics.Count) card.Setup(relics[index], clicked);
        }
    }
}
