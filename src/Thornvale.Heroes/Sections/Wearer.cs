namespace Thornvale.Heroes.Sections;

/// <summary>Who else wears the piece that the player looks at.</summary>
public sealed class Wearer : Component
{
    [SceneField] SimpleHeroIcon _icon = null!;
    [SceneField] LevelBadge _level = null!;
    [SceneField] LocalizableText _name = null!;

    /// <param name="hero">Nobody when it is free, or his whose page this is.</param>
    public void Setup(Creature? hero)
    {
        Object.SetActive(hero != null);
        if (hero == null) return;
        _icon.Setup(hero.AppearanceId, hero.Ascension, hero.Awakening);
        (_level.Level, _level.TileColor) = (hero.Level, hero.Color);
        _name.IDS = LocalizationHelper.CreatureName(hero.CreatureConfigId);
    }
}
