namespace Thornvale.Combat.Engine;

public static class CreatureBattleStateExtensions
{
    const string TutorialDragon = "dragon_tutorial";

    public static bool HasFullHealth(this CreatureBattleState creature) => creature.Health >= creature.MaxHealth;

    /// <summary>The share of health that is gone.</summary>
    public static float GetMissingHealth(this CreatureBattleState creature) => Share(creature.MaxHealth - creature.Health, creature.MaxHealth);

    public static float GetRemainingHealth(this CreatureBattleState creature) => Share(creature.Health, creature.MaxHealth);

    public static bool HasFullMana(this ManaSkillInvoker creature) => creature.Mana >= ManaSkillInvoker.MAX_MANA;

    public static float GetRemainingMana(this ManaSkillInvoker creature) => Share(creature.Mana, ManaSkillInvoker.MAX_MANA);

    /// <summary>The colour in which the creature is drawn.</summary>
    public static TileColor GetAppearanceColor(this Creature creature) => creature.IsTutorialDragon() ? TileColor.RED : creature.Color;

    /// <summary>It is there for the show, before anybody has heard of levels.</summary>
    public static bool IsTutorialDragon(this Creature creature) => creature.CreatureConfigId == TutorialDragon;

    static float Share(int part, int whole) => Math.Clamp((float)part / whole, 0, 1);
}
