using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Teams;

/// <summary>The dragon who flies along.</summary>
public sealed class DragonButton : Component, IClickable
{
    [SceneField] Medal _medal = null!;
    [SceneField] LevelBadge _level = null!;
    [SceneField] LocalizableText _name = null!;
    [Inject] IAssets _assets = null!;

    public void Setup(DragonData dragon)
    {
        _name.IDS = dragon.Invalid ? "team.no_dragon" : LocalizationHelper.DragonNameShort(dragon.DragonConfigId!);
        (_medal.Portrait, _medal.TileColor) = (dragon.Invalid ? null : _assets.Get<Sprite>(AssetPaths.Avatar(DragonLook.Find(_assets, dragon))), dragon.Color);
        (_level.Level, _level.TileColor) = (dragon.Level, dragon.Color);
        _medal.Object.SetActive(!dragon.Invalid);
        _level.Object.SetActive(!dragon.Invalid);
    }
}
