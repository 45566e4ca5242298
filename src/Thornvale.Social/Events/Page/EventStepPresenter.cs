namespace Thornvale.Social.Events;

/// <summary>A row that says what brings points, and how many, or a prize.</summary>
public sealed class EventStepPresenter : Component
{
    [SceneField] LocalizableText _name = null!;
    [SceneField] ChangePreviewBarPresenter _bar = null!;
    [SceneField] Text _points = null!, _wait = null!;
    [SceneField] ItemIcon _prize = null!;
    [SceneField] ActionButton _goButton = null!, _claimButton = null!;
    [SceneField] SceneObject _done = null!;
    [Inject] LocalizationManager _texts = null!;
    EventsDetailsPanel? _panel;
    EventStep? _step;

    protected override void Awake()
    {
        _goButton.Subscribe(() => _step?.Go?.Invoke());
        _claimButton.Subscribe(() => _panel!.Claim(_step!));
        _prize.Clicked = () =>
        {
            _panel!.ShowReward(_step!.Prize!);
            return Task.CompletedTask;
        };
    }

    public void Show(EventsDetailsPanel panel, EventStep step)
    {
        (_panel, _step) = (panel, step);
        _name.SetIdsWithParams(step.Name, step.Parameters);
        _bar.Value = (float)step.Progress / step.Target;
        _bar.Label = _texts.FormatAsScope(step.Progress, step.Target);
        _points.Object.SetActive(step.Points > 0);
        _points.Value = $"+{_texts.FormatAsNumber(step.Points)}";
        _points.Color = step.IsDone || step.Wait > 0 ? Palette.TextOff : Palette.TextGold;
        _prize.Object.SetActive(step.Prize != null);
        if (step.Prize != null) _prize.Setup(step.Prize);
        _claimButton.Object.SetActive(step.CanClaim);
        _goButton.Object.SetActive(!step.CanClaim && !step.IsDone && step is { Go: not null, Wait: 0 } && panel.IsRunning);
        _wait.Value = step.Wait > 0 ? _texts.GetText("events.state.pending", _texts.FormatAsTimer(step.Wait, 2)) : "";
        _done.SetActive(!step.CanClaim && step.IsDone);
    }
}
