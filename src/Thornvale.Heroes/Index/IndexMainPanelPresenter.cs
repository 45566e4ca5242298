using Thornvale.Heroes.Index.Gifts;

namespace Thornvale.Heroes.Index;

public sealed class IndexMainPanelPresenter : PanelBase<IndexMainPanel>
{
    [SceneField] TabBarButton _heroes = null!, _relics = null!;
    [SceneField] SceneObject _filters = null!;
    [SceneField] GiftsButton[] _gifts = [];
    [SceneField] FiltersButton _filter = null!;
    [SceneField] ExclusivePanelManager _content = null!;
    [Inject] LocalizationManager _texts = null!;

    public override void Initialize() => RegisterDataPresenter(_content);

    protected override void BindModel()
    {
        DisposeOnUnbind(_heroes.Subscribe(() => Model.TabClicked(Model.HeroesTab)));
        DisposeOnUnbind(_relics.Subscribe(() => Model.TabClicked(Model.RelicsTab)));
        DisposeOnUnbind(_filter.Subscribe(() => Model.Tab.OpenFiltersWindow()));
        _content.InitializeWith(Model.Tab.Page);
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _heroes.Setup(Model.Tab == Model.HeroesTab, Label("index.heroes", Model.HeroesCounter));
        _relics.Setup(Model.Tab == Model.RelicsTab, Label("index.relics", Model.RelicsCounter));
        (_heroes.Notification, _relics.Notification) = (Model.HasNewHeroes, Model.HasNewRelics);
        _filters.SetActive(Model.Tab.CanFilter);
        var gifts = Model.Tab.Gifts;
        foreach (var (index, button) in _gifts.Index()) button.Setup(gifts.ElementAtOrDefault(index));
        _filter.On = Model.Tab.FilterApplied;
        if (_content.TargetPanel != Model.Tab.Page) _content.SwitchTo(Model.Tab.Page).Forget();
    }

    string Label(string key, Counter counter) => _texts.GetText(key, _texts.FormatAsScope(counter.Current, counter.Max));
}
