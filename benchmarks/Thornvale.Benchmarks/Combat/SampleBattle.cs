using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Benchmarks.Combat;

/// <summary>Five heroes at level 60, each with eight passive abilities and a skill of its own, against three waves of five.</summary>
sealed class SampleBattle : IPlayerRoster
{
    static readonly TileColor[] Colors = [TileColor.RED, TileColor.GREEN, TileColor.BLUE, TileColor.YELLOW, TileColor.PURPLE];

    readonly GameConfig _config = new();
    readonly BattlefieldFactory _factory;

    public SampleBattle()
    {
        _factory = new BattlefieldFactory(_config, this);
        FillBattlefield(_config.BattlefieldConfig);
        AddSkills();
        AddPassives();
    }

    static void FillBattlefield(BattlefieldConfig config)
    {
        config.MovesCount = 3;
        config.MinCellCountToMatch = 3;
        config.WeakTileColorFactor = -0.25f;
        config.StrongTileColorFactor = 0.25f;
        config.TileAttackFactor = 0.12f;
        config.TileAttackHeroFactor = 0.1f;
        config.TileAttackBaseHeroFactor = 0.05f;
        config.AttackAscensionFactor = 5;
        config.AttackAscensionBlocksScaleFactor = 0.1f;
        config.TileBaseDamage = 1;
        config.TileBaseDamagePower = 1.1f;
        config.PassiveManaGainFactor = 0.5f;
        config.DamagePerComboLevel = 0.05f;
        config.MinimalResistanceRate = 15;
        config.SkillColorStrongFactor = 0.3f;
        config.IgnoreDefCap = 0.5f;
        config.ScoreAttackerColor = 2;
        config.ScoreStrongerColor = 5;
        config.ScoreNeutralColor = 3;
        config.ScoreWeakerColor = 1;
        config.ScorePerExtraTile = 2;
        config.TargetStrongerAffinityScoreModifier = 0.5f;
        config.TargetWeakerAffinityScoreModifier = 2;
    }

    void AddSkills()
    {
        _config.TimedEffectsConfig.TimedEffects.AddRange(
        [
            new ModNumberStatTimedEffectConfig { TimedEffectId = "decrease_defense", Category = TimedEffectCategory.MOD_DEFENSE, ChangeFactor = -0.3f },
            new ModNumberStatTimedEffectConfig { TimedEffectId = "increase_attack", Category = TimedEffectCategory.MOD_ATTACK, ChangeFactor = 0.3f },
            new NumberChangingTimedEffectConfig { TimedEffectId = "poison", Category = TimedEffectCategory.HEALTH_CHANGING, ChangeFactor = -0.05f },
        ]);
        _config.SkillsConfig.Skills.AddRange(
        [
            new AttackSkillConfig { SkillId = "strike", Type = SkillType.ATTACK, Scope = SkillScope.DEFENDER_TARGET, BaseDamageMultiplier = 3 },
            new AttackSkillConfig { SkillId = "storm", Type = SkillType.ATTACK, Scope = SkillScope.DEFENDER_ALL, BaseDamageMultiplier = 1.5f },
            new HealSkillConfig { SkillId = "mend", Type = SkillType.HEAL, Scope = SkillScope.ATTACKER_ALL, HealFactor = 0.15f },
            Cast("break", SkillScope.DEFENDER_TARGET, "decrease_defense"),
            Cast("poison", SkillScope.DEFENDER_ALL, "poison"),
            Cast("encourage", SkillScope.ATTACKER_ALL, "increase_attack"),
            new CompositeSkillConfig { SkillId = "crush", Type = SkillType.COMPOSITE, Scope = SkillScope.DEFENDER_TARGET, ElementIds = ["break", "strike"] },
            new CompositeSkillConfig { SkillId = "plague", Type = SkillType.COMPOSITE, Scope = SkillScope.DEFENDER_ALL, ElementIds = ["storm", "poison"] },
        ]);
    }

    static TimedEffectSkillConfig Cast(string id, SkillScope scope, string effect) =>
        new() { SkillId = id, Type = SkillType.TIME_EFFECT, Scope = scope, TimeEffectId = effect, TurnsLeft = 2 };

    void AddPassives()
    {
        _config.CreatureMods.Mods.AddRange(
        [
            new CreatureModConfig { ModId = "attack", Category = CreatureModCategory.MOD_ATTACK, ChangeFactor = 0.1f },
            new CreatureModConfig { ModId = "defense", Category = CreatureModCategory.MOD_DEFENSE, ChangeFactor = 0.1f },
            new CreatureModConfig { ModId = "health", Category = CreatureModCategory.MOD_HEALTH, ChangeFactor = 0.1f },
            new CreatureModConfig { ModId = "speed", Category = CreatureModCategory.MOD_SPEED, ChangeFactor = 0.05f },
        ]);
        _config.PassiveAbilitiesConfig.PassiveAbilities.AddRange(
        [
            new PassiveAbilityConfig { PassiveAbilityId = "tough", Category = "add_mod", CreatureMods = ["health", "defense"] },
            new PassiveAbilityConfig
            {
                PassiveAbilityId = "desperate",
                Category = "add_mod",
                Condition = "target.remaining_health < 50%",
                ModificatorFormula = "1 + target.missing_health STEP 10%",
                CreatureMods = ["attack"],
            },
            new PassiveAbilityConfig
            {
                PassiveAbilityId = "brothers", Category = "share_mod", Condition = "TOTAL:allies_alive(1) > 2", CreatureMods = ["attack", "speed"],
            },
            new PassiveAbilityConfig { PassiveAbilityId = "hunter", Category = "damage_mod", Condition = "target.color.red.green", ChangeFactor = 0.2f },
            new PassiveAbilityConfig { PassiveAbilityId = "drain", Category = "life_steal", ChangeFactor = 0.1f },
            new PassiveAbilityConfig
            {
                PassiveAbilityId = "calm", Category = "health_on_start_turn", Condition = "battle.turn_attacker.invoker", ChangeFactor = 0.03f,
            },
            new PassiveAbilityConfig
            {
                PassiveAbilityId = "revenge", Category = "when_attacked_by_blocks", Condition = "skill.once_per.turn AND skill.c_random.30.0", SkillId = "strike",
            },
            new PassiveAbilityConfig { PassiveAbilityId = "triumph", Category = "mana_on_enemy_death", ChangeFactor = 0.2f },
        ]);
    }

    /// <summary>The battle plays by itself, and nobody watches.</summary>
    public IBattlefield Create(int seed)
    {
        string[] heroSkills = ["crush", "plague", "mend", "encourage", "strike"];
        string[] passives = [.. _config.PassiveAbilitiesConfig.PassiveAbilities.Select(passive => passive.PassiveAbilityId)];
        var parameters = new BattleParameters { AutoPlay = true, AutoPlayHeroesOptimalMoveChance = 0.9f, AutoPlayEnemiesOptimalMoveChance = 0.7f };
        return _factory.Create()
            .WithRandom(new BattleRandom(seed))
            .Configure(BattleType.HEX_MAP, parameters)
            .WithHeroes([.. heroSkills.Select((skill, slot) => CreateCreature(slot + 1, slot, 6000, 700, skill, passives))], 0, [])
            .WithEnemies([.. Enumerable.Range(0, 3).Select(wave => CreateWave(wave, passives))], [])
            .BuildAndSetup([], false);
    }

    static Creature[] CreateWave(int wave, string[] passives) =>
        [.. Enumerable.Range(0, 5).Select(slot => CreateCreature(-1 - 5 * wave - slot, slot, 4000, 350, "strike", passives[..2]))];

    static Creature CreateCreature(int id, int slot, int health, int attack, string skill, string[] passives) => new()
    {
        Id = id,
        CreatureConfigId = $"creature_{slot}",
        Color = Colors[slot],
        Level = 60,
        Ascension = 6,
        Health = health,
        StartHealth = health,
        Attack = attack,
        Defense = 400,
        CriticalChanceFactor = 0.2f,
        CriticalDamageFactor = 0.5f,
        SpeedGainFactor = 100 + slot,
        ManaGainFactor = 3,
        Resistance = 20,
        Accuracy = 20,
        SkillConfigId = skill,
        PassiveAbilities = passives,
        LeaderSkillConfigId = "tough",
        OptimalTileTargetChance = 1,
        OptimalTileMatchChance = 1,
        OptimalSkllTargetChance = 1,
    };

    public Creature? GetHero(int heroId) => null;
    public int GetItemAmount(string itemId) => 0;
    public DragonData GetOwnedDragon(int dragonId) => default;
    public DragonData BuildDragon(string dragonConfigId, int level) => default;
}
