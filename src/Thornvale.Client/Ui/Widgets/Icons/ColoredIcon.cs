using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>The sign of a gear set on the ground of its colour. The set "random" is a piece of any set.</summary>
public sealed class ColoredIcon : Component
{
    [SceneField] ImageFromBundle2 _background = null!, _icon = null!;

    public void Setup(string setName)
    {
        var set = setName == "random" ? "random_new" : setName;
        _background.Setup(AssetPaths.GearBg(set));
        _icon.Setup(set + "_amulet");
    }
}
