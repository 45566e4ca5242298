namespace Thornvale.Guilds.War;

/// <summary>A wall in the war: who attacks it, or may.</summary>
public sealed class WarWall : Component
{
    [SceneField] SquadWall _wall = null!;
    [SceneField] PlayerIconPresenter _attacker = null!;
    [SceneField] Text _points = null!, _attackerName = null!;
    [SceneField] SceneObject _beaten = null!, _attack = null!;
    [SceneField] ActionButton _fight = null!;
    [SceneField] ItemIcon _trap = null!;
    [SceneField] Button _trapButton = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] WarSquads _squads = null!;
    [Inject] WarMemberWindows _members = null!;
    GuildWarSelectFightPanel _field = null!;
    WarSquad _squad = null!;

    protected override void Awake()
    {
        _fight.Subscribe(() => _field.TryStartFight(_squad));
        _attacker.Subscribe(() => _members.Open(_squad.State!.OffenderUserId));
        _trapButton.Subscribe(() => _squads.ShowTrap(_squad.Trap!));
    }

    public void Show(WarSquad squad, GuildWarSelectFightPanel field)
    {
        (_squad, _field) = (squad, field);
        var (isBeaten, attacker) = (GuildWarSelectFightPanel.IsBeaten(squad), field.AttackerOf(squad));
        _wall.Show(squad, isBeaten);
        // Nobody sees the opponent's.
        var trap = field.OwnedField && !isBeaten && attacker == null ? squad.Trap : null;
        _trapButton.Object.SetActive(trap != null);
        if (trap != null) _trap.Setup(new GameItem { Name = trap.Name });
        _beaten.SetActive(isBeaten);
        _attack.SetActive(attacker != null && !isBeaten);
        if (attacker != null)
        {
            _attacker.Setup(attacker);
            _attackerName.Value = _texts.GetText(squad.State!.InBattle ? "guild_war.select_fight.attacked_by" : "guild_war.select_fight.prepared_by",
                Text.Escape(attacker.Username));
        }
        _fight.Object.SetActive(field.CanFight(squad));
        _points.Value = isBeaten ? "" : _texts.FormatAsNumber(squad.State?.PointsForVictory ?? 0, withSign: true);
    }
}
