using Thornvale.Battles.Units;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Kit;
using Thornvale.Core.Model.State;

namespace Thornvale.Battles.Teams;

/// <summary>The dragon who flies along, or could.</summary>
public sealed class DragonButton : Component, IClickable
{
    [SceneField] Medal _medal = null!;
    [SceneField] LevelBadge _level = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] SceneObject _halo = null!, _locked = null!;
    [Inject] IAssets _assets = null!;

    public bool Selected { set => _halo.SetActive(value); }

    public void Setup(DragonData dragon)
    {
        Selected = false;
        _locked.SetActive(dragon is { Invalid: false, Unlocked: false });
        _name.IDS = dragon.Invalid ? "team.no_dragon" : LocalizationHelper.DragonNameShort(dragon.DragonConfigId!);
        (_medal.Portrait, _medal.TileColor) = (dragon.Invalid ? null : _assets.Get<Sprite>(AssetPaths.Avatar(DragonLook.Find(_assets, dragon))), dragon.Color);
        (_level.Level, _level.TileColor) = (dragon.Level, dragon.Color);
        _medal.Object.SetActive(!dragon.Invalid);
        _level.Object.SetActive(dragon.Unlocked);
    }
}
