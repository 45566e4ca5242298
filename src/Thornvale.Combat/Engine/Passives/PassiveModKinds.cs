namespace Thornvale.Combat.Engine;

/// <summary>The kinds that bend the numbers of attacks and skills: those of their holder and, with "target_", those that hit it.</summary>
static class PassiveModKinds
{
    /// <summary>What a kind adds to board attacks, to attack skills, or to the healing and mana of skills.</summary>
    sealed record Row(string Name, bool ForTarget = false)
    {
        public Func<PassiveAbilityConfig, ModEvaluator<BoardAttackMod>>? BoardAttack { get; init; }
        public Func<PassiveAbilityConfig, ModEvaluator<SkillAttackMod>>? SkillAttack { get; init; }
        public Func<PassiveAbilityConfig, ModEvaluator<SkillMod>>? Skill { get; init; }
    }

    public static IEnumerable<KeyValuePair<string, PassiveKind>> List() =>
        Rows.Select(row => new KeyValuePair<string, PassiveKind>(row.Name, build => Build(build, row)));

    static IReadOnlyList<IEffectTrigger> Build(PassiveBuild build, Row row)
    {
        var triggers = new List<IEffectTrigger>();
        Add(row.BoardAttack);
        Add(row.SkillAttack);
        Add(row.Skill);
        return triggers;

        void Add<TMod>(Func<PassiveAbilityConfig, ModEvaluator<TMod>>? createEvaluator) where TMod : struct
        {
            if (createEvaluator?.Invoke(build.Config) is { } evaluator)
                triggers.Add(row.ForTarget ? new TargetModificator<TMod>(build.Rule, evaluator) : new AttackerModificator<TMod>(build.Rule, evaluator));
        }
    }

    static readonly Row[] Rows =
    [
        new("damage_mod") { BoardAttack = BoardDamage, SkillAttack = SkillDamage },
        new("block_damage_mod") { BoardAttack = BoardDamage },
        new("ability_damage_mod") { SkillAttack = SkillDamage },
        new("target_damage_mod", true) { BoardAttack = BoardDamage, SkillAttack = SkillDamage },
        new("target_block_damage_mod", true) { BoardAttack = BoardDamage },
        new("target_ability_damage_mod", true) { SkillAttack = SkillDamage },

        new("armor_piercing_mod") { BoardAttack = BoardArmorPiercing, SkillAttack = SkillArmorPiercing },
        new("block_armor_piercing_mod") { BoardAttack = BoardArmorPiercing },
        new("ability_armor_piercing_mod") { SkillAttack = SkillArmorPiercing },
        new("target_armor_piercing_mod", true) { BoardAttack = BoardArmorPiercing, SkillAttack = SkillArmorPiercing },
        new("target_block_armor_piercing_mod", true) { BoardAttack = BoardArmorPiercing },
        new("target_ability_armor_piercing_mod", true) { SkillAttack = SkillArmorPiercing },

        new("restrain_critical_hits_mod") { BoardAttack = BoardNoCriticalHits, SkillAttack = SkillNoCriticalHits },
        new("restrain_block_critical_hits_mod") { BoardAttack = BoardNoCriticalHits },
        new("restrain_ability_critical_hits_mod") { SkillAttack = SkillNoCriticalHits },

        new("ability_accuracy_mod") { SkillAttack = SkillAccuracy },
        new("target_ability_accuracy_mod", true) { SkillAttack = SkillAccuracy },

        new("heal_mod") { Skill = Heal },
        new("target_heal_mod", true) { Skill = Heal },
        new("mana_mod") { Skill = Mana },
        new("target_mana_mod", true) { Skill = Mana },
    ];

    static ModEvaluator<BoardAttackMod> BoardDamage(PassiveAbilityConfig config) =>
        (float mod, ref BoardAttackMod attack) => attack.DamageMultiplier += config.ChangeFactor * mod;

    static ModEvaluator<SkillAttackMod> SkillDamage(PassiveAbilityConfig config) =>
        (float mod, ref SkillAttackMod attack) => attack.DamageMultiplier += config.ChangeFactor * mod;

    static ModEvaluator<BoardAttackMod> BoardArmorPiercing(PassiveAbilityConfig config) =>
        (float mod, ref BoardAttackMod attack) => attack.ArmorPiercing += config.ChangeFactor * mod;

    static ModEvaluator<SkillAttackMod> SkillArmorPiercing(PassiveAbilityConfig config) =>
        (float mod, ref SkillAttackMod attack) => attack.ArmorPiercing += config.ChangeFactor * mod;

    static ModEvaluator<BoardAttackMod> BoardNoCriticalHits(PassiveAbilityConfig config) =>
        (float _, ref BoardAttackMod attack) => attack.RestrainCriticalHits = true;

    static ModEvaluator<SkillAttackMod> SkillNoCriticalHits(PassiveAbilityConfig config) =>
        (float _, ref SkillAttackMod attack) => attack.RestrainCriticalHits = true;

    static ModEvaluator<SkillAttackMod> SkillAccuracy(PassiveAbilityConfig config) =>
        (float mod, ref SkillAttackMod attack) => attack.AccuracyModificator += (int)(config.ChangeValue * mod);

    static ModEvaluator<SkillMod> Heal(PassiveAbilityConfig config) =>
        (float mod, ref SkillMod skill) => skill.HealMultiplier += config.ChangeFactor * mod;

    static ModEvaluator<SkillMod> Mana(PassiveAbilityConfig config) =>
        (float mod, ref SkillMod skill) => skill.ManaMultiplier += config.ChangeFactor * mod;
}
