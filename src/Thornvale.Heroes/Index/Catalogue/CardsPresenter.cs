namespace Thornvale.Heroes.Index.Catalogue;

/// <summary>Shows something that the player can find.</summary>
public abstract class CatalogueCard<TFind> : Component
{
    public abstract void Setup(TFind find, Action<TFind> clicked);
}

/// <summary>Cards side by side.</summary>
public abstract class CardsPresenter<TCard, TFind> : Component where TCard : CatalogueCard<TFind>
{
    [SceneField] TCard[] _cards = [];

    public void Setup(IReadOnlyList<TFind> finds, Action<TFind> clicked)
    {
        foreach (var (index, card) in _cards.Index())
        {
            card.Object.SetActive(index < finds.Count);
            if (index < finds.Count) card.Setup(finds[index], clicked);
        }
    }
}

public sealed class HeroCardsPresenter : CardsPresenter<HeroesIndexCardItemPresenter, HeroState>;

public sealed class RelicCardsPresenter : CardsPresenter<RelicsIndexCardItemPresenter, RelicState>;
