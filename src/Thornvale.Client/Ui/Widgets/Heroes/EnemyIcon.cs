using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Somebody who waits in a battle, with his level. Bosses are named as such.</summary>
public sealed class EnemyIcon : Component, IClickable
{
    [SceneField] Medal _medal = null!;
    [SceneField] ImageFromBundle2 _portrait = null!;
    [SceneField] LevelBadge _level = null!;
    [SceneField] Plaque _size = null!;
    [SceneField] ChangePreviewBarPresenter _health = null!;

    public Button Button => Object.Get<Button>()!;

    /// <param name="health">The part that he has left, where he may have lost some before.</param>
    public void Setup(CreatureDescription enemy, float? health = null)
    {
        _health.Object.SetActive(health != null);
        _health.Value = health ?? 0;
        _medal.TileColor = _level.TileColor = enemy.Color;
        _level.Level = enemy.GetLevelToDisplay();
        _size.LabelIds = LocalizationHelper.GetCreatureSizeDescription(enemy.Size);
        _size.Object.SetActive(_size.LabelIds.Length > 0);
        _portrait.Setup(AssetPaths.Avatar(enemy.AppearanceId));
    }
}
