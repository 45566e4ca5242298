namespace Thornvale.Onboarding.FirstHero;

/// <summary>One of the heroes at the fire, with his name at his feet.</summary>
public sealed class StartingHeroPresenter : Component
{
    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] Button _button = null!;
    [SceneField] CanvasGroup _description = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] StarRow _stars = null!;
    Func<Task> _clicked = () => Task.CompletedTask;

    /// <summary>He stands there.</summary>
    public bool IsReady => _figure.Figure != null;

    protected override void Awake() => _button.Subscribe(() => _clicked());

    public void Setup(CreatureConfig hero, Func<Task> clicked)
    {
        _clicked = clicked;
        _figure.Show(hero.AppearanceId);
        _name.IDS = LocalizationHelper.CreatureName(hero.CreatureConfigId);
        (_stars.Count, _stars.Of) = (hero.BaseAscension, hero.BaseAscension);
        _description.Alpha = 1;
    }

    public void CleanUp() => _figure.CleanUp();

    public void Place(RectTransform place) => (Rect.AnchoredPosition, _figure.Rect.Scale) = (place.AnchoredPosition, place.Scale);

    /// <summary>The name keeps its size, and those who wait behind do without.</summary>
    public Sequence Move(RectTransform place, bool named, float seconds) => new Sequence()
        .Insert(0, Rect.MoveTo(place.AnchoredPosition, seconds).Ease(Eases.InOutQuad))
        .Insert(0, _figure.Rect.ScaleTo(place.Scale, seconds).Ease(Eases.InOutQuad))
        .Insert(0, _description.FadeTo(named ? 1 : 0, seconds));

    public void Greet()
    {
        _figure.Figure?.Play("win");
        _figure.Figure?.Queue("idle", loop: true);
    }

    public void Rejoice() => _figure.Figure?.Play("win", loop: true);
    public void Rest() => _figure.Figure?.Play("idle", loop: true);
}
