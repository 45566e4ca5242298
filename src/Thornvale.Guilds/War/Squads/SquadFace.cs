namespace Thornvale.Guilds.War;

/// <summary>One of a squad, and how he feels.</summary>
public sealed class SquadFace : Component
{
    [SceneField] HeroFace _face = null!;
    [SceneField] LevelBadge _level = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] ChangePreviewBarPresenter _health = null!;
    [SceneField] CanvasGroup _group = null!;
    [Inject] GameConfig _config = null!;

    /// <param name="showsHealth">In the war.</param>
    public void Setup(GuildWarHero hero, float health, bool showsHealth, Action clicked)
    {
        _face.Setup(hero, clicked);
        (_level.Level, _level.TileColor) = (hero.Level, _config.CreaturesConfig.GetCreatureConfig(hero.CreatureConfigId)?.Color ?? TileColor.NEUTRAL);
        (_stars.Count, _stars.Awakened, _stars.Blood) = (hero.Ascension, hero.Awakening, hero.BloodStars);
        _health.Object.SetActive(showsHealth);
        _health.Reset(health);
        _group.Alpha = health > 0 ? 1 : .45f;
    }
}
