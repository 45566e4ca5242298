namespace Thornvale.Heroes.Collection.Storages;

public sealed class StorageSidePresenter : PanelBase<StorageSide>
{
    [SceneField] RecycledGrid _heroesGrid = null!;
    [SceneField] Template _hero = null!, _free = null!, _more = null!;

    public override void Initialize() =>
        _heroesGrid.SetViews(new MixedViews(_heroesGrid.Object).With<StorageHeroCard, OwnHero>(_hero, ShowHero).With<Image, FreePlace>(_free, (_, _) => { })
            .With<ExpandCardPresenter, MorePlaces>(_more, (card, more) =>
            {
                card.Setup(more.Places, more.Price);
                card.Clicked = Model.ExpandCollection;
            }));

    protected override void BindModel()
    {
        Model.OnFilterChange += _heroesGrid.ShowFirst;
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => Model.OnFilterChange -= _heroesGrid.ShowFirst;

    void Refresh() => _heroesGrid.SetContent(Model.SortedCards, card => card.Id);

    void ShowHero(StorageHeroCard card, OwnHero own)
    {
        card.Setup(own.Hero, Model.IsSelected(own.Hero.Id));
        card.Clicked = () => Model.SelectHero(own.Hero.Id);
        card.LongPressed = () => Model.ShowDetailsWindow(own.Hero.Id);
    }
}

/// <summary>A hero who can be put away or called back.</summary>
public sealed class StorageHeroCard : Component
{
    [SceneField] NewHeroCardPresenter _heroCard = null!;
    [SceneField] LongPressButton _button = null!;

    public Action? Clicked { get; set; }
    public Func<Task>? LongPressed { get; set; }

    public void Setup(Creature hero, bool selected)
    {
        _heroCard.Setup(hero);
        (_heroCard.Card.NameIds, _heroCard.Card.State) = ("", selected ? CardState.Taken : CardState.Normal);
    }

    protected override void Awake()
    {
        _button.Clicked += () => Clicked?.Invoke();
        _button.SubscribeLongPress(() => LongPressed?.Invoke() ?? Task.CompletedTask);
    }
}
