using Thornvale.Client.Services.Bundles;

namespace Thornvale.Client.Ui.Components;

/// <summary>The place of a battle. In a wide window its mirror images go on at both sides.</summary>
public sealed class BattleBackground : Component
{
    [SceneField] Image _image = null!;
    [Inject] IAssets _assets = null!;

    public void Setup(string backgroundName) => _image.Sprite = _assets.Get<Sprite>(AssetPaths.BackgroundImage(backgroundName));
}
