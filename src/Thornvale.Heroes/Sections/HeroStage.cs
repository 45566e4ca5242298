namespace Thornvale.Heroes.Sections;

/// <summary>A hero on his podium, with his name, level and stars.</summary>
public sealed class HeroStage : Component
{
    const int StarPlaces = 6;

    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] LevelBadge _level = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] StarRow _stars = null!;

    public void Setup(Creature hero)
    {
        (_level.Level, _level.TileColor) = (hero.Level, hero.Color);
        _name.IDS = LocalizationHelper.CreatureName(hero.CreatureConfigId);
        (_stars.Count, _stars.Awakened, _stars.Blood, _stars.Of) = (hero.Ascension, hero.Awakening, hero.BloodStars, StarPlaces);
        _figure.Show(hero.AppearanceId);
    }

    public void CleanUp() => _figure.CleanUp();
}
