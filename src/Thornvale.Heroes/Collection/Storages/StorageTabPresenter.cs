using System.Globalization;

namespace Thornvale.Heroes.Collection.Storages;

public sealed class StorageTabPresenter : PanelBase<StorageTab>
{
    [SceneField] StorageSidePresenter _baseCollection = null!, _storageCollection = null!;
    [SceneField] LocalizableText _storageLabel = null!;
    [SceneField] SceneObject _switch = null!;
    [SceneField] Template _button = null!;
    [Inject] WindowStack _windowStack = null!;
    readonly List<ToggleButton> _switchButtons = [];

    public override void Initialize()
    {
        RegisterPresenter(model => model.BaseCollection, _baseCollection);
        RegisterPresenter(model => model.StorageCollection, _storageCollection);
    }

    protected override void BindModel()
    {
        while (_switchButtons.Count > Model.AuxStoragesCount) RemoveLast();
        while (_switchButtons.Count < Model.AuxStoragesCount)
        {
            var button = _button.Instantiate<ToggleButton>(_switch);
            _switchButtons.Add(button);
            button.Label = _switchButtons.Count.ToString(CultureInfo.InvariantCulture);
        }
        foreach (var (index, button) in _switchButtons.Index()) DisposeOnUnbind(button.Subscribe(() => Model.SetActiveStorage(index + 1)));
        Game.Input.KeyPressed += ChooseByKey;
        DisposeOnUnbind(new GenericDisposable(() => Game.Input.KeyPressed -= ChooseByKey));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        var (heroes, places) = (Model.GetStorageHeroesCount(), Model.GetStorageSlots());
        _storageLabel.IDS = heroes < places ? "heroes.storage.label" : "heroes.storage.label_full";
        _storageLabel.SetParameters([heroes.ToString(CultureInfo.InvariantCulture), places.ToString(CultureInfo.InvariantCulture)]);
        _switch.SetActive(_switchButtons.Count > 1);
        foreach (var (index, button) in _switchButtons.Index()) button.Selected = index + 1 == Model.ActiveStorage;
    }

    void ChooseByKey(KeyEvent key)
    {
        if (IsActive && _windowStack.TopModel == null && key.Key is >= Key.D1 and <= Key.D5) Model.SetActiveStorage(key.Key - Key.D0);
    }

    void RemoveLast()
    {
        _switchButtons[^1].Object.Destroy();
        _switchButtons.RemoveAt(_switchButtons.Count - 1);
    }
}
