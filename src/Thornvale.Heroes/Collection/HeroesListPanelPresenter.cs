using Thornvale.Client.Services.Heroes;
using Thornvale.Heroes.Collection.Storages;

namespace Thornvale.Heroes.Collection;

public sealed class HeroesListPanelPresenter : PanelBase<HeroesListPanel>
{
    [SceneField] TabBarButton _collectionTab = null!, _storageTab = null!, _index = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] ListHeader _header = null!;
    [SceneField] DropdownPresenter _sort = null!;
    [SceneField] ExclusivePanelManager _content = null!;
    [SceneField] MainCollectionTabPresenter _collection = null!;
    [SceneField] StorageTabPresenter _storage = null!;
    [Inject] LocalizationManager _texts = null!;

    public override void Initialize()
    {
        DisposeOnDestroy(_content.PresenterMap.Register<MainCollectionTab>(_collection));
        DisposeOnDestroy(_content.PresenterMap.Register<StorageTab>(_storage));
        RegisterPresenter(model => model.WebContent, _help);
        RegisterDataPresenter(_content);
    }

    protected override void BindModel()
    {
        DisposeOnUnbind(_collectionTab.Subscribe(() => Model.SwitchTab(Model.MainCollectionTab)));
        DisposeOnUnbind(_storageTab.Subscribe(() => Model.SwitchTab(Model.StorageTab)));
        DisposeOnUnbind(_index.Subscribe(Model.OpenIndex));
        DisposeOnUnbind(_header.Filter.Subscribe(Model.OpenFiltersWindow));
        _sort.Setup("", [.. HeroesSorter.Labels.Select((label, sort) => new DropdownChoice(label, () => Model.SortBy((SortHeroesBy)sort)))], (int)Model.Sort);
        _content.InitializeWith(Model.ActiveTab);
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        var collection = Model.MainCollectionTab;
        (_collectionTab.Selected, _storageTab.Selected) = (Model.ActiveTab == collection, Model.ActiveTab != collection);
        _storageTab.Object.SetActive(Model.HasStorages);
        _index.Notification = Model.HasNewsInIndex;
        _header.SetCount(_texts.FormatAsRawNumber(collection.Count), _texts.FormatAsRawNumber(collection.Capacity));
        _header.Filter.On = Model.FilterApplied;
        if (_content.TargetPanel != Model.ActiveTab) _content.SwitchTo(Model.ActiveTab).Forget();
    }
}
