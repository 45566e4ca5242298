using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Teams;

/// <summary>Whose team this is, how strong it is, and what its leader and its dragon are good for.</summary>
public sealed class Rival : Component
{
    [SceneField] PlayerIconPresenter _player = null!;
    [SceneField] Text _name = null!, _power = null!;
    [SceneField] LeaderSkillDescriptionLabel _leaderSkill = null!;
    [SceneField] Medal _dragon = null!;
    [SceneField] LevelBadge _dragonLevel = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GameConfig _config = null!;
    [Inject] DragonsService _dragons = null!;
    [Inject] IAssets _assets = null!;
    [Inject] BattleInput _input = null!;
    DragonData _ridden;

    protected override void Awake() => _dragon.Object.Get<Button>()!.Subscribe(() => _input.ShowDragon(_ridden));

    public void Setup(ProfileInfo player, SimplePlayerTeam team)
    {
        _player.Setup(player);
        _name.Value = Text.Escape(player.Username);
        _power.Value = _texts.FormatAsNumber(team.TeamPower);
        _leaderSkill.Setup(team.Heroes.ElementAtOrDefault(team.LeaderSlot)?.ToCreature(_config.CreaturesConfig));
        var dragon = _ridden = team.Dragon == null ? default : _dragons.BuildDragon(team.Dragon);
        _dragon.Object.SetActive(!dragon.Invalid);
        _dragonLevel.Object.SetActive(!dragon.Invalid);
        if (dragon.Invalid) return;
        (_dragon.Portrait, _dragon.TileColor) = (_assets.Get<Sprite>(AssetPaths.Avatar(DragonLook.Find(_assets, dragon))), dragon.Color);
        (_dragonLevel.Level, _dragonLevel.TileColor) = (dragon.Level, dragon.Color);
    }
}
