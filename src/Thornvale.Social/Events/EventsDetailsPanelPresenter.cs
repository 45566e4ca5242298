using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Social.Events;

/// <summary>The tower of the fair: one blow drives the points up from where they were, past the prizes, to the bell at the top.</summary>
public sealed class EventsDetailsPanelPresenter : PanelBase<EventsDetailsPanel>
{
    const float Blow = .1f, Flight = .8f, Bell = .4f;

    /// <summary>Where the prizes stand, in parts of the tower.</summary>
    static readonly float[] Marks = [.1f, .28f, .46f, .62f, .8f, 1];

    [SceneField] Text _title = null!, _description = null!, _timer = null!, _points = null!;
    [SceneField] SignButton _closeButton = null!;
    [SceneField] RectTransform _fill = null!, _puck = null!, _bell = null!;
    [SceneField] EventPrizePresenter[] _prizes = null!;
    [SceneField] Figure _figure = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    /// <summary>Of the tower's groove.</summary>
    [SceneField] float _foot = 0, _height = 0;
    [Inject] EventFigures _figures = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] LocalizationManager _texts = null!;
    float _shown;

    public override void Initialize() => _list.SetViews<EventStepPresenter, EventStep>(_row, (row, step) => row.Show(step));

    protected override void BindModel()
    {
        (_title.Value, _description.Value) = (Model.Item.Name, Model.Item.Description);
        _figure.Data = _figures.Find(Model.Item.BannerUrl);
        _shown = PartOf(Model.OldPoints);
        Place(_shown);
        DisposeOnUnbind(_closeButton.Subscribe(Model.Close));
        DisposeOnUnbind(_clock.Subscribe(ShowTime));
        ShowTime(_clock.CurrentServerTime);
        Follow(Model, Refresh);
    }

    void ShowTime(long now) => _timer.Value = _texts.GetText("events.time_left", _texts.FormatAsTimer(Math.Max(0, Model.Item.EndTimestamp - now), 2));

    void Refresh()
    {
        var running = Model.Event;
        foreach (var (index, prize) in _prizes.Index())
        {
            prize.Object.SetActive(index < running.Data.Prizes.Count);
            if (index < running.Data.Prizes.Count) prize.Show(Model, running.Data.Prizes[index]);
        }
        _list.SetContent(Model.Steps, step => step.Id);
        _points.Value = _texts.FormatAsNumber((int)running.CurrentPoints);
        if (PartOf(running.CurrentPoints) is var part && part > _shown) Strike(part);
    }

    void Strike(float part)
    {
        _figure.Play("attack");
        var y = _foot + _height * part;
        _puck.MoveYTo(y, Flight).Delay(Blow).Ease(Eases.OutCubic);
        _fill.SizeTo(new(_fill.SizeDelta.X, _height * part), Flight).Delay(Blow).Ease(Eases.OutCubic);
        if (part >= 1) _bell.Shake(14, Bell).Delay(Blow + Flight);
        _shown = part;
    }

    void Place(float part)
    {
        _puck.KillTweens();
        _fill.KillTweens();
        _puck.AnchoredPosition = new(_puck.AnchoredPosition.X, _foot + _height * part);
        _fill.SizeDelta = new(_fill.SizeDelta.X, _height * part);
    }

    /// <summary>How high so many points lie, between the marks of the prizes.</summary>
    float PartOf(float points)
    {
        var (low, mark) = (0f, 0f);
        foreach (var (prize, next) in Model.Event.Data.Prizes.Zip(Marks))
        {
            if (points < prize.Points) return mark + (next - mark) * (points - low) / (prize.Points - low);
            (low, mark) = (prize.Points, next);
        }
        return mark;
    }
}
