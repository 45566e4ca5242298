namespace Thornvale.Arena.Training;

public sealed class ArenaPanelPresenter : PanelBase<ArenaPanel>
{
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] ClaimAllBar _collectAll = null!;
    [SceneField] ActionButton _bringAllHome = null!;
    [SceneField] RectTransform _list = null!;
    [SceneField] SceneObject _yards = null!;
    [SceneField] Template _yard = null!;
    [Inject] IServerClock _clock = null!;
    readonly List<ArenaSlotPresenter> _slots = [];

    public override void Initialize() => RegisterPresenter(model => model.Help, _help);

    protected override void BindModel()
    {
        DisposeOnUnbind(_clock.Subscribe(ShowTime));
        DisposeOnUnbind(_collectAll.Subscribe(() => Model.DoAll(Done.ToArray().Select(slot => slot.Collect()))));
        DisposeOnUnbind(_bringAllHome.Subscribe(() => Model.DoAll(Taken.ToArray().Select(slot => slot.BringHome()))));
        Follow(Model, Refresh);
    }

    IEnumerable<ArenaSlotPresenter> Done => _slots.Where(slot => slot.IsDone);
    IEnumerable<ArenaSlotPresenter> Taken => _slots.Where(slot => slot.IsTaken);

    void Refresh()
    {
        while (_slots.Count < Model.Slots.Count) _slots.Add(_yard.Instantiate<ArenaSlotPresenter>(_yards));
        foreach (var (id, slot) in _slots.Index()) slot.Setup(Model, id);
        ShowTime(_clock.CurrentServerTime);
    }

    void ShowTime(long now)
    {
        foreach (var slot in _slots) slot.ShowTime(now);
        _collectAll.Show(Done.Count(), _list);
        _bringAllHome.Object.SetActive(Taken.Count() > 1);
    }
}
