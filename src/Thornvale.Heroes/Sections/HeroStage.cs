using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;
using Thornvale.Core.Model.State;

namespace Thornvale.Heroes.Sections;

/// <summary>A hero on his podium, with his name, level and stars.</summary>
public sealed class HeroStage : Component
{
    const int StarPlaces = 6;

    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] LevelBadge _level = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] StarRow _stars = null!;
    [Inject] AssetBundleMap _bundles = null!;
    string _shownFigure = "";

    /// <summary>The same hero keeps his figure.</summary>
    public void Setup(Creature hero)
    {
        (_level.Level, _level.TileColor) = (hero.Level, hero.Color);
        _name.IDS = LocalizationHelper.CreatureName(hero.CreatureConfigId);
        (_stars.Count, _stars.Awakened, _stars.Of) = (hero.Ascension, hero.Awakening, StarPlaces);
        if (hero.AppearanceId == _shownFigure) return;
        CleanUp();
        _shownFigure = hero.AppearanceId;
        if (_bundles.GetBundlePrefab(_shownFigure) is { } bundle) _figure.Setup(bundle, _shownFigure);
    }

    public void CleanUp()
    {
        _figure.CleanUp();
        _shownFigure = "";
    }
}
