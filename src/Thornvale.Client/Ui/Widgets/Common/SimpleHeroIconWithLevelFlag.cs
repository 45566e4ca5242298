using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A small portrait with its stars and its level on the tile colour.</summary>
public sealed class SimpleHeroIconWithLevelFlag : Component
{
    [SceneField] LevelBadge _levelFlagPresenter = null!;
    [SceneField] SimpleCreatureIconStars _stars = null!;
    [SceneField] ImageFromBundle2 _avatarImage = null!;
    [SceneField] Button _button = null!;
    [SceneField] Image _ground = null!;
    /// <summary>One for each tile colour.</summary>
    [SceneField] Sprite[] _grounds = [];

    public Button Button => _button;

    public void Setup(string appearanceId, TileColor color, int ascension, int awake, int level, int bloodStars = 0)
    {
        _avatarImage.Setup(AssetPaths.AvatarIcon(appearanceId));
        _ground.Sprite = _grounds.For(color);
        _stars.Setup(ascension, awake, bloodStars);
        (_levelFlagPresenter.Level, _levelFlagPresenter.TileColor) = (level, color);
    }
}
