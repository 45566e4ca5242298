using Thornvale.Stage;

namespace Thornvale.Battles.Window;

/// <summary>The place of a battle.</summary>
public sealed class BattleBackground : Component
{
    [SceneField] Image _image = null!;
    [Inject] IAssets _assets = null!;

    public void Setup(string backgroundName) => _image.Sprite = _assets.Get<Sprite>($"{backgroundName}_bg");
}
