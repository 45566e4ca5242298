namespace Thornvale.Altar.Summoning.Heroes;

public sealed class HeroRecipePresenter : Component
{
    const float Missing = .35f;

    [SceneField] ItemIcon _icon = null!;
    [SceneField] LocalizableText _name = null!, _timer = null!;
    [SceneField] HeroKind _kind = null!;
    [SceneField] ChangePreviewBarPresenter _pieces = null!;
    [SceneField] SceneObject _givers = null!;
    [SceneField] List<HeroFace> _faces = null!;
    [SceneField] SceneObject _timerSection = null!;
    [SceneField] DotNotificationComponent _news = null!;
    [SceneField] ActionButton _viewButton = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;
    HeroRecipe? _recipe;

    protected override void Awake()
    {
        _viewButton.Subscribe(() => _recipe!.Open());
        _clock.Tick += ShowTime;
    }

    protected override void OnDestroy() => _clock.Tick -= ShowTime;

    public void Show(HeroRecipe recipe)
    {
        _recipe = recipe;
        _icon.Setup(new RewardItem { Name = recipe.Hero.CreatureConfigId, Amount = 1 });
        _name.IDS = LocalizationHelper.CreatureName(recipe.Hero.CreatureConfigId);
        _kind.Setup(recipe.Hero.CreatureConfigId, recipe.Hero.Rarity, recipe.Hero.Class);
        _pieces.Object.SetActive(recipe.Pieces.Needs > 0);
        _pieces.Label = _texts.FormatAsScope(recipe.Pieces.Has, recipe.Pieces.Needs);
        _pieces.Reset((float)recipe.Pieces.Has / Math.Max(1, recipe.Pieces.Needs));
        _givers.SetActive(recipe.Givers.Count > 0);
        foreach (var (index, face) in _faces.Index())
        {
            face.Object.SetActive(index < recipe.Givers.Count);
            if (index >= recipe.Givers.Count) continue;
            face.Setup(new() { CreatureConfigId = recipe.Givers[index].HeroId });
            face.Object.Get<CanvasGroup>()!.Alpha = recipe.Givers[index].IsThere ? 1 : Missing;
        }
        _news.Setup(recipe.IsNew);
        _viewButton.LabelIds = recipe.CanBeSummoned ? "scroll_screen.buttons.summon" : "scroll_screen.buttons.display_scroll_details";
        _timerSection.SetActive(recipe.EndTimestamp > 0);
        ShowTime(_clock.CurrentServerTime);
    }

    void ShowTime(long now)
    {
        if (_recipe is { EndTimestamp: > 0 }) _timer.SetParameters([_texts.FormatAsTimer(Math.Max(0, _recipe.EndTimestamp - now), 3)]);
    }
}
