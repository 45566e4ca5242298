using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;
using Thornvale.Core.Model.Config;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Somebody who waits in a battle, with his level.</summary>
public sealed class EnemyIcon : Component, IClickable
{
    [SceneField] Medal _medal = null!;
    [SceneField] ImageFromBundle2 _portrait = null!;
    [SceneField] LevelBadge _level = null!;

    public Button Button => Object.Get<Button>()!;

    public void Setup(CreatureDescription enemy)
    {
        _medal.TileColor = _level.TileColor = enemy.Color;
        _level.Level = enemy.GetLevelToDisplay();
        _portrait.Setup(AssetPaths.Avatar(enemy.AppearanceId));
    }
}
