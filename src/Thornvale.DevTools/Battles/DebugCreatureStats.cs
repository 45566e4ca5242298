using Thornvale.Combat.Engine;

namespace Thornvale.DevTools;

/// <summary>The numbers of the chosen creature, its skills and what works on it.</summary>
public sealed class DebugCreatureStats : PanelBase<BattlefieldDebugPanel>
{
    [SceneField] DebugField _health = null!, _mana = null!, _maxHealth = null!, _attack = null!, _defense = null!;
    [SceneField] DebugField _activeSkillLevel = null!, _passiveSkillLevel = null!, _effectTurns = null!;
    [SceneField] DropDown _effectTypes = null!;
    CreatureBattleState _creature = null!;

    public override void Initialize()
    {
        _health.NumberSet += value => Model.SetHealth(_creature, (int)value);
        _mana.NumberSet += value => Model.SetMana(_creature, (int)value);
        _maxHealth.NumberSet += value => BattlefieldDebugPanel.SetMaxHealth(_creature, (int)value);
        _attack.NumberSet += value => BattlefieldDebugPanel.SetAttack(_creature, (int)value);
        _defense.NumberSet += value => BattlefieldDebugPanel.SetDefense(_creature, (int)value);
        _activeSkillLevel.NumberSet += level => Model.SetSkillLevel(_creature, (int)level);
        _passiveSkillLevel.NumberSet += level => Model.SetPassiveLevel(_creature, (int)level);
        _effectTurns.NumberSet += turns => Model.AddEffect(_creature, Model.TimedEffects[_effectTypes.Selected].TimedEffectId, (int)turns);
    }

    protected override void BindModel()
    {
        _effectTypes.Options = [.. Model.TimedEffects.Select(effect => effect.TimedEffectId)];
        _effectTypes.SetSilently(0);
    }

    /// <param name="creature">Nobody hides it.</param>
    public void Show(CreatureBattleState? creature)
    {
        Visible = creature != null;
        if (creature == null) return;
        _creature = creature;
        _health.Number = creature.Health;
        _mana.Number = creature.Mana;
        _maxHealth.Number = creature.Creature.Health;
        _attack.Number = creature.GetExtraPriority();
        _defense.Number = creature.Creature.Defense;
        _activeSkillLevel.Number = creature.Creature.SkillLevel + 1;
        _passiveSkillLevel.Number = creature.Creature.PassiveSkillLevel + 1;
    }
}
