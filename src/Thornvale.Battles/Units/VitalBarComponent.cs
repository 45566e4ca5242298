namespace Thornvale.Battles.Units;

/// <summary>Health, shield and mana of a creature. It counts them from the changes that it is told.</summary>
public abstract class VitalBarComponent : Component
{
    [SceneField] ChangePreviewBarPresenter _healthBar = null!;
    [SceneField] Image _shieldBar = null!;
    [SceneField] ThinBar _manaBar = null!;
    int _mana;

    /// <summary>So much of the bar is full while somebody stands, that also his last health can be seen, and seen to shrink.</summary>
    public float LeastHealth { get; set; } = .05f;

    protected int Health { get; private set; }
    protected int Shield { get; private set; }

    public void Setup(CreatureBattleState creature)
    {
        _healthBar.Reset(HealthLeft(creature.Health, creature.MaxHealth));
        _manaBar.Reset(CalculateFillValue(creature.Mana, ManaSkillInvoker.MAX_MANA));
        _manaBar.Object.SetActive(creature.Skill != null);
        Level(creature);
    }

    /// <summary>Takes over how the creature stands now. Right only when everything that happened has been shown.</summary>
    public void Level(CreatureBattleState creature)
    {
        (Health, Shield, _mana) = (creature.Health, creature.Shield, creature.Mana);
        ShowHealth(creature.MaxHealth);
        ShowMana();
    }

    public void OnUpdateHealth(int changeValue, int maxHealth)
    {
        Health += changeValue;
        ShowHealth(maxHealth);
    }

    /// <summary>The shield is drawn against the health.</summary>
    public void OnUpdateShield(int changeValue, int maxHealth)
    {
        Shield += changeValue;
        ShowHealth(maxHealth);
    }

    public void OnUpdateMana(int changeValue)
    {
        _mana = Math.Max(0, _mana + changeValue);
        ShowMana();
    }

    protected abstract void ShowLabel();

    void ShowHealth(int maxHealth)
    {
        _healthBar.Value = HealthLeft(Health, maxHealth);
        _shieldBar.FillAmount = CalculateFillValue(Shield, maxHealth);
        _shieldBar.Object.SetActive(Shield > 0);
        ShowLabel();
    }

    void ShowMana() => _manaBar.Value = CalculateFillValue(_mana, ManaSkillInvoker.MAX_MANA);

    float HealthLeft(int health, int max) => health <= 0 ? 0 : LeastHealth + (1 - LeastHealth) * CalculateFillValue(health, max);

    static float CalculateFillValue(int current, int max) => max <= 0 ? 0 : Math.Clamp((float)current / max, 0, 1);
}
