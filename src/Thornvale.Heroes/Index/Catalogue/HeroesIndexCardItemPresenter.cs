namespace Thornvale.Heroes.Index.Catalogue;

/// <summary>A hero in the book: his picture once the player has met him, and until then a printed shadow. A new one is pressed into his place.</summary>
public sealed class HeroesIndexCardItemPresenter : CatalogueCard<HeroState>
{
    [SceneField] Button _button = null!;
    [SceneField] HeroCard _card = null!;
    [SceneField] ImageFromBundle2 _picture = null!, _shadow = null!;
    [SceneField] SceneObject _missing = null!, _owned = null!, _fuses = null!;
    [SceneField] LocalizableText _fullName = null!, _missingName = null!;
    [SceneField] ImageFromBundle2 _class = null!;
    [SceneField] DotNotificationComponent _news = null!;
    [Inject] GameConfig _config = null!;
    [Inject] ActiveFeaturesService _activeFeatures = null!;
    Action? _clicked;
    string _shown = "";

    protected override void Awake() => _button.Subscribe(() => _clicked?.Invoke());

    public override void Setup(HeroState hero, Action<HeroState> clicked)
    {
        _clicked = () => clicked(hero);
        var config = hero.Config;
        _card.Object.SetActive(hero.Unlocked);
        _missing.SetActive(!hero.Unlocked);
        (_card.TileColor, _card.Rarity) = (config.Color, config.Rarity);
        _fullName.IDS = _missingName.IDS = LocalizationHelper.CreatureName(hero.Id);
        (hero.Unlocked ? _picture : _shadow).Setup(AssetPaths.Card(config.AppearanceId));
        _class.Setup($"class_{config.Class}".ToLowerInvariant());
        _owned.SetActive(hero.InDeck);
        _fuses.SetActive(_activeFeatures.IsFeatureActive(Features.LEXICON_FILTER) && _config.RecipesConfig.IsIngredient(hero.Id));
        _news.Setup(hero.IsNew);
        if (hero.IsNew && _shown != hero.Id) _card.Rect.ScaleTo(1, .25f).From(new(1.25f)).Ease(Eases.OutBack);
        _shown = hero.Id;
    }
}
