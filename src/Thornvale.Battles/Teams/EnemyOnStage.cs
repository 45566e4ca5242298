namespace Thornvale.Battles.Teams;

/// <summary>An enemy as he will stand there, with level and stars, and his name in the colour of his rarity. Of a titan the player also sees a skill.</summary>
public sealed class EnemyOnStage : Component, IClickable
{
    /// <summary>From the ground to the name of the battle.</summary>
    const float MostHeight = 490;

    [SceneField] Figure _figure = null!;
    [SceneField] LevelBadge _level = null!;
    [SceneField] Plaque _name = null!;
    [SceneField] ChangePreviewBarPresenter _health = null!;
    [SceneField] SceneObject _titan = null!;
    /// <summary>A titan has larger ones.</summary>
    [SceneField] List<StarRow> _stars = null!;
    [SceneField] ImageFromBundle2 _skill = null!;
    [SceneField] Button _button = null!;
    [Inject] IAssets _assets = null!;
    [Inject] GameConfig _config = null!;
    [Inject] LocalizationManager _texts = null!;

    public Button Button => _button;

    /// <param name="health">The part that he has left, where he may have lost some before.</param>
    public void Setup(CreatureDescription enemy, float? health)
    {
        _health.Object.SetActive(health != null);
        _health.Value = health ?? 0;
        if (_assets.Has(typeof(FigureData), enemy.AppearanceId)) _figure.Data = _assets.Get<FigureData>(enemy.AppearanceId);
        var size = enemy.Size == CreatureSize.NORMAL ? 1.03f : 1.4f;
        _figure.Rect.Scale = new(Math.Min(size, MostHeight / _figure.Bounds.Max.Y));
        (_level.Level, _level.TileColor) = (enemy.GetLevelToDisplay(), enemy.Color);
        _name.Label = _texts.GetText(LocalizationHelper.CreatureName(enemy.CreatureConfigId)).ColorText(RarityColorSet.GetColor(enemy.Rarity));
        foreach (var row in _stars) (row.Count, row.Awakened, row.Blood) = (enemy.Ascension, enemy.Awakening, enemy.BloodStars);
        _stars[0].Object.SetActive(enemy.Size != CreatureSize.TITAN);
        _titan.SetActive(enemy.Size == CreatureSize.TITAN);
        if (enemy.Size != CreatureSize.TITAN) return;
        _skill.Setup(_config.SkillsConfig.GetSkillConfig(_config.CreaturesConfig.GetCreatureConfig(enemy.CreatureConfigId)?.SkillConfigId ?? "")?.IconId ?? "");
    }
}
