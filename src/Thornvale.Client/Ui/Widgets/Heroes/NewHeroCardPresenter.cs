using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>The card of a hero, whoever he belongs to. It loads his portrait.</summary>
public sealed class NewHeroCardPresenter : Component
{
    /// <summary>As many as a hero can win.</summary>
    const int Places = 6;

    [SceneField] HeroCard _card = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] Image _eyelids = null!;
    [Inject] GameConfig _config = null!;
    [Inject(Optional = true)] ActiveFeaturesService? _activeFeaturesService = null;

    /// <summary>To choose it, dim it, or put a mark on it.</summary>
    public HeroCard Card => _card;
    public string AppearanceId { get; private set; } = "";
    /// <summary>With his <see cref="AssetPaths.Eyelids"/> the hero shuts his eyes.</summary>
    public Image Eyelids => _eyelids;

    public void Setup(Creature hero)
    {
        Show(hero.AppearanceId, hero.CreatureConfigId, hero.Color, hero.Rarity);
        Show(hero.Level, hero.Ascension, hero.Awakening, hero.BloodStars);
    }

    /// <summary>Another player's hero.</summary>
    public void Setup(SimpleHero hero)
    {
        Show(hero.CreatureConfigId);
        Show(hero.Level, hero.Ascension, hero.Awakening, bloodStars: 0);
    }

    /// <summary>Somebody who has fought.</summary>
    public void Setup(HeroDescription hero)
    {
        Show(hero.CreatureConfig);
        Show(hero.Level, hero.Ascension, hero.Awakening, hero.BloodStars);
    }

    /// <summary>A hero to be had.</summary>
    public void Setup(GameItem hero)
    {
        Show(hero.Name);
        Show(level: 0, _config.CreaturesConfig.GetCreatureConfig(hero.Name)?.BaseAscension ?? 0, awakened: 0, bloodStars: 0);
        _card.StarPlaces = 0;
    }

    void Show(string configId)
    {
        var config = _config.CreaturesConfig.GetCreatureConfig(configId) ?? new();
        Show(config.AppearanceId, configId, config.Color, config.Rarity);
    }

    void Show(string appearanceId, string configId, TileColor color, CreatureRarity rarity)
    {
        AppearanceId = appearanceId;
        _eyelids.SetSprite(null);
        _picture.Setup(AssetPaths.Card(appearanceId));
        (_card.NameIds, _card.TileColor, _card.Rarity) = (LocalizationHelper.CreatureName(configId), color, rarity);
    }

    void Show(int level, int stars, int awakened, int bloodStars) =>
        (_card.Level, _card.Stars, _card.Awakened, _card.BloodStars, _card.StarPlaces) =
            (level, stars, awakened, _activeFeaturesService?.IsFeatureActive(Features.HERO_SKILL_TREE) == true ? bloodStars : 0, Places);
}
