using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A hero as small as it gets: one of a team in a row.</summary>
public sealed class HeroFace : Component
{
    [SceneField] HeroCard _card = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] Button _button = null!;
    [Inject] GameConfig _config = null!;
    Action? _clicked;

    /// <param name="withLevel">Shows his level and his stars, too.</param>
    public void Setup(SimpleHero hero, Action? clicked = null, bool withLevel = false)
    {
        var config = _config.CreaturesConfig.GetCreatureConfig(hero.CreatureConfigId) ?? new();
        (_card.TileColor, _card.Rarity) = (config.Color, config.Rarity);
        if (withLevel) (_card.Level, _card.Stars, _card.Awakened, _card.BloodStars) = (hero.Level, hero.Ascension, hero.Awakening, hero.BloodStars);
        _picture.Setup(AssetPaths.Card(config.AppearanceId));
        _clicked = clicked;
        _button.Interactable = clicked != null;
    }

    protected override void Awake() => _button.Clicked += () => _clicked?.Invoke();
}
