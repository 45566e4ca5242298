using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Teams;

public sealed class BoostersEditPanelPresenter : TeamEditPanelPresenter<BoostersEditPanel>
{
    [SceneField] List<BoosterButton> _slots = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _booster = null!;
    [SceneField] SceneObject _filterOnMark = null!;
    [SceneField] LocalizableText _note = null!;
    [SceneField] EmptyPlace _none = null!;
    [SceneField] SignButton _filter = null!;
    readonly Dictionary<BoosterRow, BoosterInfo> _shown = [];

    public override void Initialize()
    {
        base.Initialize();
        _list.SetViews<BoosterRow, BoosterInfo>(_booster, Show);
    }

    protected override void BindModel()
    {
        foreach (var (slot, button) in _slots.Index())
        {
            DisposeOnUnbind(button.Subscribe(() => Model.SelectSlot(slot)));
            DisposeOnUnbind(button.Object.Get<LongPressButton>()!.SubscribeLongPress(() => ShowPacked(slot)));
        }
        DisposeOnUnbind(_filter.Subscribe(Model.OpenFiltersWindow));
        base.BindModel();
    }

    /// <summary>Where there is none, it is a slow click.</summary>
    void ShowPacked(int slot)
    {
        if (Model.Team.ElementAtOrDefault(slot) is { } booster) Model.ShowBooster(booster).Forget();
        else Model.SelectSlot(slot);
    }

    protected override void Refresh()
    {
        foreach (var (slot, button) in _slots.Index())
        {
            button.Setup(Model.Team.ElementAtOrDefault(slot), isLocked: slot >= Model.SlotsLimit);
            button.Selected = slot == Model.Target;
        }
        _filterOnMark.SetActive(Model.FilterEnabled);
        _note.IDS = Model.NoteIds;
        _none.NoteIds = Model.NoneIds;
        _none.Object.SetActive(Model.Boosters.Count == 0 && !Model.FilterEnabled);
        _list.SetContent(Model.Boosters, booster => booster.Name);
    }

    void Show(BoosterRow row, BoosterInfo booster)
    {
        if (!_shown.ContainsKey(row))
        {
            var tap = row.Object.Get<LongPressButton>()!;
            tap.Clicked += () => Model.Choose(_shown[row]);
            tap.LongPressed += () => Model.ShowBooster(_shown[row]).Forget();
        }
        _shown[row] = booster;
        var isChosen = Model.IsChosen(booster);
        row.Setup(booster, isChosen, isOff: !isChosen && Model.Target < 0);
    }
}
