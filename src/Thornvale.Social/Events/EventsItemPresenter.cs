namespace Thornvale.Social.Events;

/// <summary>A bill on the fence. Its time counts on; one that is done gets a stamp.</summary>
public sealed class EventsItemPresenter : Component
{
    [SceneField] Button _clickableArea = null!;
    [SceneField(Optional = true)] ActionButton? _detailsButton = null;
    [SceneField(Optional = true)] SceneObject? _stall = null;
    [SceneField] float _figureScale = 0, _figureHeight = 0;
    [SceneField] Image _paper = null!;
    [SceneField] Sprite _today = null!, _battle = null!, _guild = null!, _other = null!;
    [SceneField] ImageFromUrl _banner = null!;
    [SceneField] Figure _figure = null!;
    [SceneField] Plaque _group = null!;
    [SceneField] Text _title = null!, _description = null!, _status = null!;
    [SceneField] SceneObject _notifyDot = null!, _completedOverlay = null!;
    [Inject] IServerClock _serverClock = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] EventFigures _figures = null!;
    EventsItemBase? _item;
    Action<EventsItemBase>? _open;
    string _shown = "";

    protected override void Awake()
    {
        _clickableArea.Subscribe(() => _open!(_item!));
        _detailsButton?.Subscribe(() => _open!(_item!));
    }

    protected override void OnEnable() => _serverClock.Tick += RefreshTime;
    protected override void OnDisable() => _serverClock.Tick -= RefreshTime;

    public void Show(EventsItemBase item, Action<EventsItemBase> open)
    {
        (_item, _open) = (item, open);
        (_title.Value, _description.Value) = (item.Name, item.Description);
        _group.LabelIds = $"events.header.{item.GroupTag.ToString().ToLowerInvariant()}";
        _paper.Sprite = item.GroupTag switch { InGameEventTag.DAILY => _today, InGameEventTag.BATTLE_EVENT => _battle, InGameEventTag.GUILD => _guild, _ => _other };
        _notifyDot.SetActive(item.NotificationEnable);
        _completedOverlay.SetActive(item is EventsItem { IsDone: true });
        if (_shown != item.BannerUrl)
        {
            _shown = item.BannerUrl;
            var isFigure = _figures.Show(_figure, item.BannerUrl, _figureScale, _figureHeight);
            _banner.SetupOrDisable(isFigure ? "" : item.BannerUrl);
            _stall?.SetActive(isFigure);
        }
        RefreshTime(_serverClock.CurrentServerTime);
    }

    void RefreshTime(long now)
    {
        if (_item == null) return;
        var (state, left) = now <= _item.StartTimestamp ? ("pending", _item.StartTimestamp - now) : now < _item.EndTimestamp ? ("started", _item.EndTimestamp - now)
            : ("finished", 0);
        _status.Value = _texts.GetText($"events.state.{state}", _texts.FormatAsTimer(left, 2));
        _status.Color = state == "started" ? Palette.GoldLight : Palette.TextSoft;
        _detailsButton?.Object.SetActive(state != "pending" || _item is BoostGroupItem);
    }
}
