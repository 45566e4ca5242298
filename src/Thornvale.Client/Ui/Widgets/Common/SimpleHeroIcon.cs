using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A small portrait with its stars; with an action it can be clicked.</summary>
public sealed class SimpleHeroIcon : Component
{
    [SceneField] ImageFromBundle2 _avatarImage = null!;
    [SceneField] SimpleCreatureIconStars _stars = null!;
    [SceneField] Button _button = null!;
    [SceneField] Image _ground = null!;
    /// <summary>One for each tile colour.</summary>
    [SceneField] Sprite[] _grounds = [];
    [Inject] GameConfig _config = null!;
    Action? _clicked;

    public void Setup(string appearanceId, int ascension, int awake, Action? clickAction = null, int bloodStars = 0)
    {
        _avatarImage.Setup(AssetPaths.AvatarIcon(appearanceId), autoLifeCycle: false);
        _ground.Sprite = _grounds.For(_config.CreaturesConfig.GetCreatureConfig(appearanceId)?.Color ?? TileColor.NEUTRAL);
        _stars.Setup(ascension, awake, bloodStars);
        _clicked = clickAction;
        _button.Interactable = clickAction != null;
    }

    protected override void Awake() => _button.Clicked += () => _clicked?.Invoke();
}
