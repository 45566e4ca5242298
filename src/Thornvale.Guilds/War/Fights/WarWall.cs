using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Guilds.War;

/// <summary>A wall with the squad that holds it. A beaten one is broken and empty.</summary>
public sealed class WarWall : Component
{
    /// <summary>Between one head and the next.</summary>
    const float Gap = .08f;

    [SceneField] Image _wall = null!;
    [SceneField] Sprite _whole = null!, _broken = null!;
    [SceneField] List<DefenseSlotPresenter> _heroes = null!;
    [SceneField] DefenseSlotPresenter _dragon = null!;
    [SceneField] List<ChangePreviewBarPresenter> _health = null!;
    [SceneField] PlayerIconPresenter _owner = null!, _attacker = null!;
    [SceneField] HandicapIcon _handicap = null!;
    [SceneField] Text _name = null!, _about = null!, _power = null!, _record = null!, _points = null!, _attackerName = null!;
    [SceneField] SceneObject _beaten = null!, _attack = null!;
    [SceneField] ActionButton _fight = null!;
    [SceneField] ItemIcon _trap = null!;
    [SceneField] Button _trapButton = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GameConfig _config = null!;
    [Inject] IAssets _assets = null!;
    [Inject] WarSquads _squads = null!;
    [Inject] WarMemberWindows _members = null!;
    GuildWarSelectFightPanel _field = null!;
    WarSquad _squad = null!;

    GuildWarHero[] Heroes => [.. _squad.Team.Heroes.OfType<GuildWarHero>()];

    protected override void Awake()
    {
        _fight.Subscribe(() => _field.TryStartFight(_squad));
        _owner.Subscribe(() => _members.Open(_squad.Team.OwnerId));
        _attacker.Subscribe(() => _members.Open(_squad.State!.OffenderUserId));
        _trapButton.Subscribe(() => _squads.ShowTrap(_squad.Trap!));
        _dragon.Clicked = () => _squads.ShowDragon(_squad).Forget();
        foreach (var (index, hero) in _heroes.Index()) hero.Clicked = () =>
        {
            if (index < Heroes.Length) _squads.ShowHero(_squad, Heroes[index]).Forget();
        };
    }

    public void Show(WarSquad squad, GuildWarSelectFightPanel field)
    {
        (_squad, _field) = (squad, field);
        var (isBeaten, attacker, heroes) = (GuildWarSelectFightPanel.IsBeaten(squad), field.AttackerOf(squad), Heroes);
        _wall.Sprite = isBeaten ? _broken : _whole;
        foreach (var (index, view) in _heroes.Index())
        {
            var health = index < heroes.Length && !isBeaten ? squad.HealthOf(heroes[index]) : 0;
            view.Refresh(health > 0 ? _config.CreaturesConfig.GetCreatureConfig(heroes[index].CreatureConfigId)?.AppearanceId : null, index * Gap);
            _health[index].Object.SetActive(!isBeaten && index < heroes.Length);
            _health[index].Value = health;
        }
        _dragon.Refresh(isBeaten || squad.Dragon.Invalid ? null : DragonLook.Find(_assets, squad.Dragon), _heroes.Count * Gap);
        _owner.Setup(squad.Owner);
        _handicap.Setup(squad.UseCount);
        _name.Value = $"<color=gold>{_texts.FormatAsNumber(squad.Number)}</color> {Text.Escape(squad.Name)}";
        _about.Value = _squads.DescribeOwner(squad);
        _power.Value = _texts.FormatAsNumber(squad.Team.Power);
        _record.Value = _squads.DescribeRecord(squad);
        // Nobody sees the opponent's.
        var trap = field.OwnedField && !isBeaten && attacker == null ? squad.Trap : null;
        _trapButton.Object.SetActive(trap != null);
        if (trap != null) _trap.Setup(new GameItem { Name = trap.Name });
        _beaten.SetActive(isBeaten);
        _attack.SetActive(attacker != null && !isBeaten);
        if (attacker != null)
        {
            _attacker.Setup(attacker);
            _attackerName.Value = _texts.GetText("guild_war.select_fight.attacked_by", Text.Escape(attacker.Username));
        }
        var canFight = field.CanFight(squad);
        _fight.Object.SetActive(canFight);
        _points.Value = canFight ? _texts.FormatAsNumber(squad.State?.PointsForVictory ?? 0, withSign: true) : "";
    }
}
