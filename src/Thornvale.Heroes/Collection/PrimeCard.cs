namespace Thornvale.Heroes.Collection;

/// <summary>Tells how many places more subscribers have.</summary>
public sealed class PrimeCard : Component
{
    [SceneField] Button _button = null!;
    [SceneField] LocalizableText _places = null!;
    Action? _clicked;

    public void Setup(int places, Action clicked)
    {
        _places.SetParameters([$"{places}"]);
        _clicked = clicked;
    }

    protected override void Awake() => _button.Clicked += () => _clicked?.Invoke();
}
