using Thornvale.Client.Services.Heroes;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Heroes.Collection.Storages;

/// <summary>The collection beside one of the storages: the player chooses heroes on one side and sends them to the other.</summary>
public sealed class StorageTab : SelectableModelBase, IChanges
{
    readonly HeroCollectionService _heroes;
    readonly ActiveStorageService _activeStorage;
    readonly HeroPlaces _places;
    readonly CreatureWindowManager _creatureWindows;
    readonly ToastManager2 _toasts;
    readonly AnalyticsManager _analytics;
    readonly CustomButton _move;

    public StorageTab(HeroCollectionService heroes, ActiveStorageService activeStorage, HeroPlaces places, CreatureWindowManager creatureWindows,
        ToastManager2 toasts, ApplicationNavigation navigation, AnalyticsManager analytics)
    {
        (_heroes, _activeStorage, _places, _creatureWindows, _toasts, _analytics) = (heroes, activeStorage, places, creatureWindows, toasts, analytics);
        _move = new(ConfirmAction, ButtonConfigHelper.Default("heroes.storage.add_to_button"), () => Warn("heroes.storage.choose.toast"));
        BottomBar = new("HERO_STORAGE", navigation, analytics, _move);
        BaseCollection = new(this);
        StorageCollection = new(this);
    }

    public event Action? OnChange;
    /// <summary>Its heroes have to be listed.</summary>
    public event Action? OtherStorageChosen;

    public CustomActionBottomBar BottomBar { get; }
    public StorageSide BaseCollection { get; }
    public StorageSide StorageCollection { get; }

    public int ActiveStorage => _activeStorage.ActiveStorageIndex;
    /// <summary>Without the collection.</summary>
    public int AuxStoragesCount => _heroes.StoragesCount - 1;
    public int GetStorageSlots() => _heroes.GetCapacity(ActiveStorage);
    public int GetStorageHeroesCount() => _heroes.GetCreaturesCount(ActiveStorage);

    public override void Selected() => ReportStorage();

    public void Show(IReadOnlyList<Creature> collection, IReadOnlyList<Creature> storage, bool fromTheBeginning)
    {
        BaseCollection.Show(collection, [.. _heroes.GetFreePlaces(0), .. _heroes.GetMorePlaces(0)], fromTheBeginning);
        StorageCollection.Show(storage, [.. _heroes.GetFreePlaces(ActiveStorage), .. _heroes.GetMorePlaces(ActiveStorage)], fromTheBeginning);
        NotifyChanges();
    }

    public void SetActiveStorage(int index)
    {
        if (index == ActiveStorage || index < 1 || index > AuxStoragesCount) return;
        _activeStorage.ChangeActiveStorage(index);
        DeselectAll(); // they were counted against the other storage
        ReportStorage();
        OtherStorageChosen?.Invoke();
    }

    public void DeselectAll()
    {
        BaseCollection.DeselectAll();
        StorageCollection.DeselectAll();
    }

    /// <summary>Chooses a hero, or no longer. Heroes are chosen on one side only, and never more than the other has room for.</summary>
    public void Toggle(StorageSide side, int heroId)
    {
        var (other, target, full) = side == BaseCollection
            ? (StorageCollection, ActiveStorage, "heroes.toast.max_storage") : (BaseCollection, 0, "heroes.toast.max_collection");
        other.DeselectAll();
        if (side.IsSelected(heroId) || _heroes.HasCapacity(target, side.GetSelected().Count + 1)) side.Toggle(heroId);
        else Warn(full);
        NotifyChanges();
    }

    /// <summary>Sends the chosen heroes to the other side.</summary>
    public async Task<Result> ConfirmAction()
    {
        var (toStorage, storage) = (BaseCollection.HasSelected, ActiveStorage);
        var moving = _heroes.GetCreatures((toStorage ? BaseCollection : StorageCollection).GetSelected());
        if (moving.Count == 0) return Result.Ok;
        foreach (var hero in moving) Report(toStorage ? GamePreparationEvents.StorageAction.ADD : GamePreparationEvents.StorageAction.REMOVE, hero);
        var ids = moving.ConvertAll(hero => hero.Id);
        return await (toStorage ? _heroes.MoveHeroesToStorageAsync(storage, ids) : _heroes.RemoveHeroesFromStorageAsync(ids));
    }

    public Task ShowDetails(int heroId) => _creatureWindows.OpenPlayerHeroWindow(heroId, CreatureWindowLocation.STORAGE);
    public Task<Result> Expand(StorageSide side) => _places.Expand(side == BaseCollection ? 0 : ActiveStorage, ShopBuySource.Storage_buy);

    void NotifyChanges()
    {
        var back = StorageCollection.HasSelected;
        _move.Config.Label = back ? "heroes.storage.remove_from_button" : "heroes.storage.add_to_button";
        _move.Config.Enabled = back || BaseCollection.HasSelected;
        BottomBar.NotifyChanges();
        OnChange?.Invoke();
    }

    void Warn(string text) => _toasts.Show(new Toast { Description = text });

    void ReportStorage() => _analytics.Send(_analytics.GamePreparationEvents.StorageOpen(ActiveStorage, GetStorageHeroesCount(), GetStorageSlots()));

    void Report(GamePreparationEvents.StorageAction action, Creature hero) =>
        _analytics.Send(_analytics.GamePreparationEvents.StorageUse(action, hero.Level, hero.Ascension,
            hero.CreatureConfigId, hero.Id, ActiveStorage, GetStorageHeroesCount(), GetStorageSlots()));
}
