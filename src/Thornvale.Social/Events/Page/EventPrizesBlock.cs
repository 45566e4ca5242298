namespace Thornvale.Social.Events;

/// <summary>
/// The tower of the fair: one blow drives the points up from where they were, past the prizes, to the bell at the top. A boost has its picture there.
/// </summary>
public sealed class EventPrizesBlock : EventBlock
{
    const float Blow = .1f, Flight = .8f, Bell = .4f;

    /// <summary>Where the prizes stand, in parts of the tower.</summary>
    static readonly float[] Marks = [.1f, .28f, .46f, .62f, .8f, 1];

    [SceneField] Text _title = null!, _description = null!, _timer = null!, _points = null!;
    [SceneField] SceneObject _tower = null!;
    [SceneField] RectTransform _fill = null!, _puck = null!, _bell = null!;
    [SceneField] EventPrizePresenter[] _prizes = null!;
    [SceneField] Figure _figure = null!;
    [SceneField] ImageFromUrl _boost = null!;
    /// <summary>Of the tower's groove.</summary>
    [SceneField] float _foot = 0, _height = 0;
    [Inject] EventFigures _figures = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] LocalizationManager _texts = null!;
    EventsDetailsPanel? _panel;
    float _shown;

    protected override void OnEnable() => _clock.Tick += ShowTime;
    protected override void OnDisable() => _clock.Tick -= ShowTime;

    public override void Show(EventsDetailsPanel panel)
    {
        if (_panel == null) Begin(panel);
        if (panel.Event is not { } running) return;
        foreach (var (index, prize) in _prizes.Index())
        {
            prize.Object.SetActive(index < running.Data.Prizes.Count);
            if (index < running.Data.Prizes.Count) prize.Show(panel, running.Data.Prizes[index]);
        }
        _points.Value = _texts.FormatAsNumber((int)running.CurrentPoints);
        if (PartOf(running, running.CurrentPoints) is var part && part > _shown) Strike(part);
    }

    void Begin(EventsDetailsPanel panel)
    {
        _panel = panel;
        (_title.Value, _description.Value) = (panel.Item.Name, panel.Item.Description);
        _tower.SetActive(panel.Event != null);
        _figures.Show(_figure, panel.Item.BannerUrl, scale: 1.7f, mostHeight: 470);
        _boost.SetupOrDisable(panel.Event == null ? panel.Item.BannerUrl : "");
        if (panel.Event != null) Place(_shown = PartOf(panel.Event, panel.OldPoints));
        ShowTime(_clock.CurrentServerTime);
    }

    void ShowTime(long now)
    {
        if (_panel?.Item.EndTimestamp is { } end)
            _timer.Value = now < end ? _texts.GetText("events.time_left", _texts.FormatAsTimer(end - now, 2)) : _texts.GetText("events.state.finished");
    }

    void Strike(float part)
    {
        _figure.Play("attack");
        _figure.Queue("idle", loop: true);
        var y = _foot + _height * part;
        _puck.MoveYTo(y, Flight).Delay(Blow).Ease(Eases.OutCubic);
        _fill.SizeTo(new(_fill.SizeDelta.X, _height * part), Flight).Delay(Blow).Ease(Eases.OutCubic);
        if (part >= 1) _bell.Shake(14, Bell).Delay(Blow + Flight);
        _shown = part;
    }

    void Place(float part)
    {
        _puck.AnchoredPosition = new(_puck.AnchoredPosition.X, _foot + _height * part);
        _fill.SizeDelta = new(_fill.SizeDelta.X, _height * part);
    }

    /// <summary>How high so many points lie, between the marks of the prizes.</summary>
    static float PartOf(Event running, float points)
    {
        var (low, mark) = (0f, 0f);
        foreach (var (prize, next) in running.Data.Prizes.Zip(Marks))
        {
            if (points < prize.Points) return mark + (next - mark) * (points - low) / (prize.Points - low);
            (low, mark) = (prize.Points, next);
        }
        return mark;
    }
}
