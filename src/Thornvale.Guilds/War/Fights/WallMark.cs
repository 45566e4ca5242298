namespace Thornvale.Guilds.War;

/// <summary>On the wall below somebody: his level, his stars, and in the war his health.</summary>
public sealed class WallMark : Component
{
    [SceneField] LevelBadge _level = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] ChangePreviewBarPresenter _health = null!;

    /// <param name="health">The part that he has left, where he can lose some.</param>
    /// <param name="isAnother">Somebody else has stood there until now.</param>
    public void Setup(SimpleHero who, TileColor color, float? health = null, bool isAnother = false)
    {
        (_level.Level, _level.TileColor) = (who.Level, color);
        (_stars.Count, _stars.Awakened, _stars.Blood) = (who.Ascension, who.Awakening, who.BloodStars);
        _health.Object.SetActive(health != null);
        if (isAnother) _health.Reset(health ?? 0);
        else _health.Value = health ?? 0;
    }
}
