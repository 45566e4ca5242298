namespace Thornvale.Altar.Summoning.Heroes;

/// <summary>Some of those who can come. One after the other they make room for others.</summary>
public sealed class PotentialHeroesPresenter2 : Component
{
    const float SwapDelay = 3.15f, BetweenDelay = .125f, FadeTime = .35f;

    [SceneField] SimpleHeroIcon[] _icons = null!;
    [SceneField] SignButton _all = null!;
    CreatureConfig[] _heroes = [];
    Sequence? _carousel;
    int _next;

    public Action? AllClicked { get; set; }
    public Action<CreatureConfig>? HeroClicked { get; set; }

    protected override void Awake() => _all.Subscribe(() => AllClicked?.Invoke());
    protected override void OnDestroy() => _carousel?.Kill();

    public void Show(IEnumerable<CreatureConfig> heroes)
    {
        _carousel?.Kill();
        _heroes = [.. heroes];
        Random.Shared.Shuffle(_heroes);
        _next = 0;
        Object.SetActive(_heroes.Length > 0);
        foreach (var (place, icon) in _icons.Index())
        {
            icon.Rect.Scale = new(1);
            icon.Object.SetActive(place < _heroes.Length);
            if (place < _heroes.Length) ShowNext(icon);
        }
        if (_heroes.Length > _icons.Length) Start();
    }

    void ShowNext(SimpleHeroIcon icon)
    {
        var hero = _heroes[_next++ % _heroes.Length];
        icon.Setup(hero.AppearanceId, hero.BaseAscension, awake: 0, () => HeroClicked?.Invoke(hero));
    }

    void Start()
    {
        _carousel = new Sequence().Interval(SwapDelay);
        foreach (var (place, icon) in _icons.Index())
        {
            var at = SwapDelay + BetweenDelay * place;
            _carousel.Insert(at, icon.Rect.ScaleTo(0, FadeTime)).Insert(at + FadeTime, () => ShowNext(icon)).Insert(at + FadeTime, icon.Rect.ScaleTo(1, FadeTime));
        }
        _carousel.Loops(-1);
    }
}
