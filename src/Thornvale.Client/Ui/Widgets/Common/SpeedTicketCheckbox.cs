using SkiaSharp;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Lets the player use a ticket that skips the battle. Without tickets it tells when there are new ones.</summary>
public sealed class SpeedTicketCheckbox : Component
{
    [SceneField] SceneObject _checkmark = null!, _timer = null!;
    [SceneField] Button _button = null!;
    [SceneField] Text _timerText = null!;
    [SceneField] LocalizableText _label = null!;
    [SceneField] Image _iconImage = null!, _frameImage = null!, _checkboxImage = null!;
    [SceneField] CheckboxColorSet _activeColorSet = new(), _inactiveColorSet = new();
    [Inject] LocalizationManager _localizationManager = null!;
    long _resetTimestamp;

    public event Action OnCheckmarkClicked { add => _button.Clicked += value; remove => _button.Clicked -= value; }

    /// <param name="resetTimestamp">Server time at which there are new tickets.</param>
    public void Setup(int tickets, bool selected, long resetTimestamp, bool interactable)
    {
        var colors = interactable ? _activeColorSet : _inactiveColorSet;
        (_frameImage.Color, _checkboxImage.Color, _iconImage.Color) = (colors.Frame, colors.Box, colors.Icon);
        _label.SetIdsWithParams(tickets > 0 ? "teamselection.skip_ticket.label" : "teamselection.skip_ticket_red.label",
            _localizationManager.FormatAsNumber(tickets));
        _checkmark.SetActive(selected);
        _resetTimestamp = tickets == 0 ? resetTimestamp : 0;
        if (tickets > 0) _timer.SetActive(false);
    }

    public void RefreshTimer(long serverTime)
    {
        _timer.SetActive(_resetTimestamp > serverTime);
        _timerText.Value = _localizationManager.FormatAsTimer(_resetTimestamp - serverTime, 2);
    }
}

public sealed class CheckboxColorSet
{
    public SKColor Frame { get; set; } = SKColors.White;
    public SKColor Box { get; set; } = SKColors.White;
    public SKColor Icon { get; set; } = SKColors.White;
}
