namespace Thornvale.Battles.Board;

/// <summary>Counts the damage of the whole battle.</summary>
public sealed class TeamDamageCounterPresenter : Component
{
    [SceneField] LocalizableText _text = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    Func<long>? _count;
    long _currentValue;

    /// <param name="count">Where it counts; otherwise it is hidden.</param>
    public void Setup(Func<long>? count)
    {
        (_count, _currentValue) = (count, 0);
        Object.SetActive(count != null);
        Show();
    }

    public void Refresh()
    {
        if (_count?.Invoke() is not { } value || value == _currentValue) return;
        _currentValue = value;
        Show();
        new Sequence().Id("team-damage-counter").Append(Rect.ScaleTo(1.15f, .05f)).Interval(.1f).Append(Rect.ScaleTo(1, .15f));
    }

    void Show() => _text.SetParameters(_currentValue.ToString("N0", _localizationManager.GetCultureInfo()));
}
