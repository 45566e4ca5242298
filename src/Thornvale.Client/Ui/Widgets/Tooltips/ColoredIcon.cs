using Thornvale.Stage;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>The sign of a gear set on the ground of its colour.</summary>
public sealed class ColoredIcon : Component
{
    const string Random = "random", RandomNew = "random_new";

    [SceneField] Image _background = null!, _icon = null!;
    [SceneField] string _iconSuffix = "_amulet", _backgroundSuffix = "_bg";
    [Inject] IAssets _assets = null!;

    public void Setup(string setName)
    {
        var name = setName == Random ? RandomNew : setName;
        _icon.Sprite = _assets.Get<Sprite>(name + _iconSuffix);
        _background.Sprite = _assets.Get<Sprite>(name + _backgroundSuffix);
    }
}
