using SkiaSharp;
using Thornvale.Combat.Engine;

namespace Thornvale.DevTools;

/// <summary>A creature, or a whole side, with what can be done to it at once. The dead are left in peace.</summary>
public sealed class DebugCreatureRow : Component, IUpdate
{
    static readonly SKColor Heroes = new(0, 128, 255), Enemies = new(255, 0, 0), Chosen = new(255, 235, 4);
    [SceneField] DebugCell _choose = null!, _mana = null!, _health = null!, _kill = null!;
    BattlefieldDebugPanel _battle = null!;
    CreatureTeam _team = null!;
    string _name = "";

    /// <summary>Nobody for the whole side.</summary>
    public CreatureBattleState? Creature { get; private set; }
    public bool Selected { get; set; }
    public event Action<CreatureBattleState>? Choose;

    protected override void Awake()
    {
        _choose.Subscribe(() => Choose?.Invoke(Creature!));
        _mana.Subscribe(() => _battle.RefillMana(Creature != null ? [Creature] : _team.AliveCreatures()));
        _health.Subscribe(() => _battle.RefillHealth(Creature!));
        _kill.Subscribe(() =>
        {
            if (Creature != null) _battle.Kill(Creature);
            else _battle.KillAll(_team.TeamType);
        });
    }

    public void Show(BattlefieldDebugPanel battle, CreatureTeam team, CreatureBattleState? creature, string name)
    {
        (_battle, _team, Creature, _name) = (battle, team, creature, name);
        _health.Object.SetActive(creature != null);
        Update(0);
    }

    public void Update(float dt)
    {
        var alive = Creature?.Alive ?? _team.HasAliveCreature();
        _choose.Show(Selected ? Chosen : _team.TeamType == BattleTeam.HEROES ? Heroes : Enemies, _name, faded: !alive);
        _choose.Interactable = alive && Creature != null;
        _mana.Interactable = _health.Interactable = _kill.Interactable = alive;
    }
}
