using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Social.Events;

/// <summary>A row that says what brings points, and how many.</summary>
public sealed class EventStepPresenter : Component
{
    [SceneField] LocalizableText _name = null!;
    [SceneField] ChangePreviewBarPresenter _bar = null!;
    [SceneField] Text _points = null!;
    [SceneField] ActionButton _goButton = null!;
    [SceneField] SceneObject _done = null!;
    [Inject] LocalizationManager _texts = null!;
    EventStep? _step;

    protected override void Awake() => _goButton.Subscribe(() => _step?.Go?.Invoke());

    public void Show(EventStep step)
    {
        _step = step;
        _name.SetIdsWithParams(step.Name, step.Parameters);
        _bar.Value = (float)step.Progress / step.Target;
        _bar.Label = _texts.FormatAsScope(step.Progress, step.Target);
        _points.Value = $"+{_texts.FormatAsNumber(step.Points)}";
        _points.Color = step.IsDone ? Palette.TextOff : Palette.TextGold;
        _goButton.Object.SetActive(!step.IsDone && step.Go != null);
        _done.SetActive(step.IsDone);
    }
}
