namespace Thornvale.Heroes.Collection;

public sealed class MainCollectionTabPresenter : PanelBase<MainCollectionTab>
{
    [SceneField] RecycledGrid _list = null!;
    [SceneField] Template _hero = null!, _free = null!, _prime = null!, _more = null!;
    [SceneField] LessonPointer _lesson = null!;

    public override void Initialize() =>
        _list.SetViews(new MixedViews(_list.Object).With<GridCollectionHeroCard, OwnHero>(_hero, ShowHero).With<Image, FreePlace>(_free, (_, _) => { })
            .With<PrimeCard, PrimePlaces>(_prime, (card, prime) => card.Setup(prime.Places, Model.GoToShop))
            .With<ExpandCardPresenter, MorePlaces>(_more, (card, more) =>
            {
                card.Setup(more.Places, more.Price);
                card.Clicked = Model.Expand;
            }));

    protected override void BindModel()
    {
        Model.OnFilterChange += _list.ShowFirst;
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        Model.OnFilterChange -= _list.ShowFirst;
        _lesson.PointAt(null);
    }

    void Refresh()
    {
        _list.SetContent(Model.Cards, card => card.Id);
        Highlight();
    }

    void ShowHero(GridCollectionHeroCard card, OwnHero own)
    {
        card.Setup(own.Hero);
        card.LockedIcons.Setup(own.Hero);
        card.Clicked = hero => Model.SelectHero(hero).Forget();
        card.LongPressed = hero => Model.ShowDetailsWindow(hero).Forget();
    }

    /// <summary>A lesson points at one hero, who stays where he is.</summary>
    void Highlight()
    {
        var card = Model.HighlightHeroId is { } hero ? $"hero_{hero}" : null;
        if (card != null) _list.ScrollTo(card);
        _list.ScrollView!.Enabled = card == null;
        _lesson.PointAt(card == null ? null : _list.GetView(card)?.Object);
    }
}
