/*
 * Builds one complete game configuration and then random battles that draw on it. The constructor
 * fills Config in order of dependence: timed effects first, then the skills that cast them, then
 * creature modifiers, and last the passives, which refer to both skills and modifiers.
 * CreateBattle seeds its own Random, makes two teams through CreateTeam and CreateCreature, and
 * gives the configuration, with this object as the player's roster, to BattlefieldFactory. Several
 * of the ids handed out have no entry in the tables, so battles also meet references that lead
 * nowhere.
 */
namespace Thornvale.Combat.Tests.Engine;

/// <summary>
/// A small world that has every kind of skill, timed effect, creature modifier and passive ability, and random teams of its creatures. The numbers are of the
/// size that a real world has.
/// </summary>
sealed class FixtureWorld : IPlayerRoster
{
    static readonly TileColor[] Colors = [TileColor.RED, TileColor.GREEN, TileColor.BLUE, TileColor.YELLOW, TileColor.PURPLE, TileColor.NEUTRAL];

    /// <summary>
    /// Pick draws by index, so an entry that stands twice is twice as likely: the empty string
    /// comes up in 2 of 11 draws. Adding or removing an entry changes which passives the fixed seed
    /// in AddPassives yields.
    /// </summary>
    static readonly string[] Conditions =
    [
        "", "", "target.alive", "invoker.remaining_health < 60%", "skill.once_per.turn", "skill.once_per.wave AND target.alive", "skill.c_random.40.0",
        "ANY:allies_alive(creature.remaining_health < 50%)", "battle.turn_count MODULO 2 == 0", "target.team.opponents", "battle.turn_team.invoker",
    ];

    static readonly string[] Formulas = ["", "", "1 + invoker.missing_health STEP 10% * 5%", "0.5", "1 + 0.1 * skill.activations_count.battle"];

    /// <summary>
    /// Ids of the skills, in the order of the table. The order matters: CreateTeam builds its
    /// booster name from the first id, which has to be among the four that get a booster.
    /// </summary>
    readonly string[] _skills;
    readonly string[] _passives;

    public FixtureWorld()
    {
        FillBattlefield(Config.BattlefieldConfig);
        AddTimedEffects();
        // AddSkills returns a lazy query over the table, and the spread copies it into an array at
        // once. AddTimedEffects has to run before it, or there would be no effects to make casting
        // skills for.
        _skills = [.. AddSkills()];
        AddMods();
        // Has to come after the skills and the modifiers, because each passive picks from both.
        // With either one still missing, Pick would throw.
        _passives = [.. AddPassives()];
        // The first four skills give "booster_strike", "booster_storm", "booster_lightning" and
        // "booster_mend". Teams bring 2 of the first, which is within the maximum of 3.
        Config.BoostersConfig.Boosters.AddRange(_skills.Take(4).Select(skill =>
            new BoosterConfig { BoosterConfigId = $"booster_{skill}", SkillConfigId = skill, MaxAmount = 3 }));
    }

    public GameConfig Config { get; } = new();

    static void FillBattlefield(BattlefieldConfig config)
    {
        config.MovesCount = 3;
        config.MinCellCountToMatch = 3;
        config.VeryWeakTileColorFactor = -0.5f;
        config.WeakTileColorFactor = -0.25f;
        config.StrongTileColorFactor = 0.25f;
        config.VeryStrongTileColorFactor = 0.5f;
        config.TileAttackFactor = 0.12f;
        config.TileAttackHeroFactor = 0.1f;
        config.TileAttackBaseHeroFactor = 0.05f;
        config.AttackAscensionFactor = 5;
        config.AttackAscensionBlocksScaleFactor = 0.1f;
        config.TileBaseDamage = 1;
        config.TileBaseDamagePower = 1.1f;
        config.PassiveManaGainFactor = 0.5f;
        config.PassiveManaDiminishingFactor = 0.1f;
        config.DamagePerComboLevel = 0.05f;
        config.ColorAffinityCriticalChanceModification = 0.1f;
        config.ColorAffinityCriticalDamageModification = 0.1f;
        config.ColorAffinityResistanceModification = 10;
        config.ClampTileManaModMinimumPercentValue = 0.2f;
        config.MinimalResistanceRate = 15;
        config.SkillColorStrongFactor = 0.3f;
        config.SkillColorWeakFactor = -0.3f;
        config.IgnoreDefCap = 0.5f;
        config.ScoreAttackerColor = 2;
        config.ScoreStrongerColor = 5;
        config.ScoreNeutralColor = 3;
        config.ScoreWeakerColor = 1;
        config.ScorePerExtraTile = 2;
        config.TargetStrongerAffinityScoreModifier = 0.5f;
        config.TargetWeakerAffinityScoreModifier = 2;
    }

    /// <summary>
    /// Adds two effects for each category, an "up" one with positive numbers and a "down" one with
    /// negative numbers. Categories whose settings have no sign still get both, which then differ
    /// only in id and trigger.
    /// </summary>
    void AddTimedEffects()
    {
        foreach (var category in Enum.GetValues<TimedEffectCategory>())
        {
            foreach (var sign in (int[])[1, -1])
            {
                // The first arm that fits wins. The range arm goes by the numeric order of the
                // enum, so a category placed between MOD_CRITICAL_CHANCE and MOD_SPEED joins it
                // unless an earlier arm names it. A category that no arm names gets the plain
                // config. For HEALTH_CHANGING the pair is +0.1 and +20 against -0.1 and -20, while
                // BOMB has -1.5 for both signs.
                TimedEffectConfig effect = category switch
                {
                    TimedEffectCategory.BOMB => new BombTimedEffectConfig { Stat = BaseSourceType.INVOKER_ATTACK, ChangeFactor = -1.5f },
                    TimedEffectCategory.DEFENSE_FROM_TILE_COLOR or TimedEffectCategory.ATTACK_TILE_COLOR or TimedEffectCategory.CREATURE_COLOR =>
                        new ModColorTimedEffectConfig { Color = sign > 0 ? TileColor.STRONGER : TileColor.WEAKER },
                    TimedEffectCategory.MANA_CHANGING or TimedEffectCategory.MANA_LEECH => new NumberChangingTimedEffectConfig { ChangeValue = sign * 10 },
                    TimedEffectCategory.HEALTH_CHANGING or TimedEffectCategory.SHIELD or TimedEffectCategory.REFLECT or TimedEffectCategory.ASSASSIN_MARK
                        or TimedEffectCategory.LIFE_LEECH or TimedEffectCategory.VAMPIRISM or TimedEffectCategory.PINATA =>
                        new NumberChangingTimedEffectConfig { ChangeFactor = sign * 0.1f, ChangeValue = sign * 20 },
                    >= TimedEffectCategory.MOD_CRITICAL_CHANCE and <= TimedEffectCategory.MOD_SPEED or TimedEffectCategory.APPLY_MANA_MODIFIER
                        or TimedEffectCategory.ATTACK_DAMAGE_MODIFIER or TimedEffectCategory.ABILITY_DAMAGE_MODIFIER
                        or TimedEffectCategory.HEAL_RECEIVED_MOD or TimedEffectCategory.RESURRECT_HEAL_RECEIVED_MOD =>
                        new ModNumberStatTimedEffectConfig { ChangeFactor = sign * 0.3f },
                    TimedEffectCategory.MATCH_COUNT => new ModNumberStatTimedEffectConfig { ChangeValue = sign },
                    _ => new TimedEffectConfig(),
                };
                effect.Category = category;
                effect.TimedEffectId = EffectId(category, sign);
                // Splitting the pair between the triggers lets each category occur both at the
                // start and at the end of a turn.
                effect.Trigger = sign > 0 ? TimedEffectTrigger.START_TURN : TimedEffectTrigger.END_TURN;
                effect.Stackable = category == TimedEffectCategory.HEALTH_CHANGING;
                Config.TimedEffectsConfig.TimedEffects.Add(effect);
            }
        }
    }

    /// <summary>
    /// Gives "silence_up" for SILENCE and 1. AddMods rebuilds an id this way to refer to an effect,
    /// so the format has to stay the same for both. The invariant lowering keeps ids independent of
    /// the culture of the machine.
    /// </summary>
    static string EffectId(TimedEffectCategory category, int sign) => $"{category}_{(sign > 0 ? "up" : "down")}".ToLowerInvariant();

    IEnumerable<string> AddSkills()
    {
        var table = Config.SkillsConfig.Skills;
        // The order is relied on. The three pure attacks stand first because the last loop of this
        // method skips exactly three entries, and "strike" leads because composites and the teams'
        // booster use it.
        BaseSkillConfig[] skills =
        [
            new AttackSkillConfig { SkillId = "strike", Type = SkillType.ATTACK, Scope = SkillScope.DEFENDER_TARGET, BaseDamageMultiplier = 3 },
            new AttackSkillConfig { SkillId = "storm", Type = SkillType.ATTACK, Scope = SkillScope.DEFENDER_ALL, BaseDamageMultiplier = 1.5f },
            new AttackSkillConfig
            {
                SkillId = "lightning", Type = SkillType.ATTACK, Scope = SkillScope.DEFENDER_CHAIN, BaseDamageMultiplier = 2,
                RepeatCount = 1, ArmorPiercing = 0.3f,
            },
            new HealSkillConfig { SkillId = "mend", Type = SkillType.HEAL, Scope = SkillScope.ATTACKER_ALL, HealFactor = 0.15f },
            new ManaSkillConfig { SkillId = "inspire", Type = SkillType.MANA, Scope = SkillScope.ATTACKER_ALL_EXCLUDE_SELF, ManaFactor = 0.2f },
            new ManaSkillConfig { SkillId = "exhaust", Type = SkillType.MANA, Scope = SkillScope.DEFENDER_RANDOM, ManaFactor = -0.5f },
            new ResurrectSkillConfig { SkillId = "raise", Type = SkillType.RESURRECT, Scope = SkillScope.ATTACKER_TARGET, HealthRestoredFactor = 0.3f },
            new LifeFillSkillConfig { SkillId = "fill", Type = SkillType.LIFE_FILL, Scope = SkillScope.DEFENDER_TARGET },
            new LifeBalanceSkillConfig { SkillId = "balance", Type = SkillType.LIFE_BALANCE, Scope = SkillScope.ATTACKER_ALL },
            new RemoveEffectSkillConfig { SkillId = "cleanse", Type = SkillType.REMOVE_EFFECTS, Scope = SkillScope.ATTACKER_ALL, Disadvantageous = true },
            new RemoveEffectSkillConfig { SkillId = "strip", Type = SkillType.REMOVE_EFFECTS, Scope = SkillScope.DEFENDER_ALL,
                Beneficial = true, RemoveLimit = 1 },
            new ChangeTimedEffectSkillConfig
            {
                SkillId = "prolong", Type = SkillType.CHANGE_EFFECT, Scope = SkillScope.ATTACKER_ALL, Beneficial = true, TurnsLeft = 1,
            },
            new SetCounterSkillConfig { SkillId = "mark", Type = SkillType.SET_COUNTER, Scope = SkillScope.DEFENDER_TARGET,
                CounterId = "marks", CounterValue = 1 },
            new ChangeCounterSkillConfig { SkillId = "count", Type = SkillType.CHANGE_COUNTER, Scope = SkillScope.SELF, CounterId = "marks", CounterValue = 1 },
        ];
        table.AddRange(skills);
        foreach (var effect in Config.TimedEffectsConfig.TimedEffects)
        {
            // The side that receives the effect follows from the rules' own judgement: a
            // beneficial effect goes to all allies, any other to one enemy. The sign in the id
            // doesn't decide it.
            var beneficial = Combat.Rules.TimedEffectSystem.IsBeneficial(effect);
            table.Add(new TimedEffectSkillConfig
            {
                SkillId = $"cast_{effect.TimedEffectId}",
                Type = SkillType.TIME_EFFECT,
                Scope = beneficial ? SkillScope.ATTACKER_ALL : SkillScope.DEFENDER_TARGET,
                TimeEffectId = effect.TimedEffectId,
                TurnsLeft = 2,
                SuccessChance = 0.8f,
            });
        }
        // Every other skill also strikes, or battles would hardly end.
        foreach (var part in table.Skip(3).ToArray())
        {
            // The loop runs over a snapshot made by ToArray, since adding to a list while
            // enumerating it throws. The plain skill stays in the table, so a creature can draw
            // "mend" as well as "strike_and_mend".
            table.Add(new CompositeSkillConfig
            {
                SkillId = $"strike_and_{part.SkillId}", Type = SkillType.COMPOSITE, Scope = SkillScope.DEFENDER_TARGET, ElementIds = ["strike", part.SkillId],
            });
        }
        return table.Select(skill => skill.SkillId);
    }

    void AddMods()
    {
        foreach (var category in Enum.GetValues<CreatureModCategory>())
        {
            // All fields are filled whatever the category, so one initializer serves every kind.
            // ModId is the name of the enum member, which is how the composite can list
            // "MOD_ATTACK" and "MOD_HEALTH"; its third element matches no modifier.
            Config.CreatureMods.Mods.Add(new CreatureModConfig
            {
                ModId = $"{category}",
                Category = category,
                ChangeValue = 0.1f,
                ChangeFactor = 0.1f,
                Attribute = CreatureAttribute.MISSING_HEALTH,
                AttributeThreshold = 0.2f,
                TimeEffectType = TimedEffectCategory.STUN,
                TimeEffectId = EffectId(TimedEffectCategory.SILENCE, 1),
                ElementIds = category == CreatureModCategory.COMPOSITE ? ["MOD_ATTACK", "MOD_HEALTH", "no_such_mod"] : [],
            });
        }
    }

    IEnumerable<string> AddPassives()
    {
        var table = Config.PassiveAbilitiesConfig.PassiveAbilities;
        // The fixed seed gives each instance of this class the same passives, so a battle seed
        // means the same battle in any of them. The draws below run in the order of the
        // initializer, and moving or adding one changes the passives that follow.
        var random = new Random(7);
        foreach (var kind in PassiveEffectFactory.Kinds)
        {
            // One passive for each kind the factory knows, with the kind as its id. A composite
            // lists two other kinds, an unknown id and itself, so whatever expands the elements
            // has to cope with a gap and a cycle.
            table.Add(new PassiveAbilityConfig
            {
                PassiveAbilityId = kind,
                Category = kind,
                Condition = kind == "on_ability_attack_multitarget" ? "target.alive" : Pick(Conditions, random),
                ModificatorFormula = Pick(Formulas, random),
                SkillId = Pick(_skills, random),
                CounterId = "souls",
                ChangeFactor = 0.05f,
                ChangeValue = 2,
                Threshold = 4,
                Priority = random.Next(3),
                CreatureMods = [.. Enumerable.Range(0, 2).Select(_ => Pick(Config.CreatureMods.Mods, random).ModId)],
                ElementIds = kind.Contains("composite") ? ["add_mod", "set_counter_on_end_turn", "no_such_passive", kind] : [],
            });
        }
        // The appended id has no entry in the table, so creatures, leader skills and the trap rule
        // can all be given a passive that can't be found.
        return table.Select(passive => passive.PassiveAbilityId).Append("missing_passive");
    }

    /// <summary>
    /// Uniform choice that takes one number from the generator. An empty list throws, because
    /// Next(0) gives 0 and there is no item at that index.
    /// </summary>
    static T Pick<T>(IReadOnlyList<T> items, Random random) => items[random.Next(items.Count)];

    /// <summary>A battle between random teams. The seed decides who fights, how, and everything that happens.</summary>
    public IBattlefield CreateBattle(int seed, bool autoPlay = true, int turnLimit = 300)
    {
        // Shapes the setup only; the battle itself gets a separate BattleRandom with the same
        // seed. The draws depend on their order, so inserting one changes the battle that each
        // seed stands for.
        var random = new Random(seed);
        var parameters = new BattleParameters
        {
            AutoPlay = autoPlay,
            AttackSpeedDistribution = (Distribution)random.Next(3),
            AutoPlayHeroesOptimalMoveChance = 0.9f,
            AutoPlayEnemiesOptimalMoveChance = 0.7f,
            KeepSpeedOnDead = random.Next(2) == 0,
            UseAutoCommonEffects = random.Next(2) == 0,
            IsTriggerAfterEveryAttackSkillFeatureActive = random.Next(2) == 0,
            IncludeDragonColorInDamage = random.Next(2) == 0,
        };
        BattleSpecialRule[] rules = [new() { Type = BattleRuleType.TURN_LIMIT, Value = turnLimit }];
        // Picked even when the enemy team ends up without it, which happens in three of four
        // battles, so this draw is used up either way.
        BattleSpecialRule[] trap = [new() { Type = BattleRuleType.CREATURE_MODIFICATION, ModificatorId = Pick(_passives, random) }];
        // The player's team has one wave and positive ids, the enemy has one to three waves and
        // negative ids. Playback tells the sides apart by that sign.
        return new BattlefieldFactory(Config, this).Create()
            .WithBattleId($"{seed}")
            .WithRandom(new BattleRandom(seed))
            .Configure(Pick(Enum.GetValues<BattleType>(), random), parameters)
            .WithPlayerTeam(CreateTeam(random, 1, 1), [])
            .WithEnemyTeam(CreateTeam(random, -1, 1 + random.Next(3)), random.Next(4) == 0 ? trap : [])
            .BuildAndSetup(rules, random.Next(2) == 0);
    }

    BattlefieldTeamData CreateTeam(Random random, int side, int waves)
    {
        // Counts on across the waves of a team, so ids don't repeat within it, and an empty slot
        // uses none. With side -1 and one gap in the first wave, that wave has -1 to -4 and the
        // next starts at -5.
        var id = 0;
        // Slot 0 is always filled, so no wave is empty; each other slot is null in one of four
        // cases. LeaderSlot runs from -1 to 4 and is drawn without regard to the gaps, so it can
        // point at an empty slot.
        return new BattlefieldTeamData
        {
            Dragon = random.Next(2) == 0 ? new SimpleDragon("dragon", 3) : null,
            Boosters = [new BoosterData { Name = $"booster_{_skills[0]}", Amount = 2 }, new BoosterData { Name = "no_such_booster", Amount = 1 }],
            Waves = [.. Enumerable.Range(0, waves).Select(_ => new WaveData
            {
                LeaderSlot = random.Next(-1, 5),
                Heroes = [.. Enumerable.Range(0, 5).Select(slot => slot > 0 && random.Next(4) == 0 ? null : CreateCreature(random, side * ++id))],
            })],
        };
    }

    Creature CreateCreature(Random random, int id)
    {
        // Kept in a variable because StartHealth needs it too: one creature in eight starts at
        // half, rounded down, so 1001 gives 500.
        var health = random.Next(800, 2500);
        // Upper bounds of Next are exclusive, which makes levels 1 to 60 and ascensions 0 to 6.
        // Rare draws bring in the edge cases: a titan, a speed gain of 0, no skill, or no
        // passives. Passives are drawn independently, so a creature can have the same one twice.
        return new Creature
        {
            Id = id,
            CreatureConfigId = $"creature_{random.Next(20)}",
            Color = Pick(Colors, random),
            Level = random.Next(1, 61),
            Ascension = random.Next(7),
            Size = random.Next(10) == 0 ? CreatureSize.TITAN : CreatureSize.NORMAL,
            Health = health,
            StartHealth = random.Next(8) == 0 ? health / 2 : health,
            Attack = random.Next(80, 250),
            Defense = random.Next(50, 300),
            CriticalChanceFactor = 0.2f,
            CriticalDamageFactor = 0.5f,
            SpeedGainFactor = random.Next(20) == 0 ? 0 : random.Next(80, 130),
            ManaGainFactor = 3,
            Resistance = random.Next(40),
            Accuracy = random.Next(40),
            SkillConfigId = random.Next(8) == 0 ? "" : Pick(_skills, random),
            PassiveAbilities = [.. Enumerable.Range(0, random.Next(6)).Select(_ => Pick(_passives, random))],
            LeaderSkillConfigId = Pick(_passives, random),
            OptimalTileTargetChance = 0.8f,
            OptimalTileMatchChance = 0.9f,
            OptimalSkllTargetChance = 0.8f,
        };
    }

    /// <summary>
    /// The roster owns nothing, since the creatures of a battle come straight from CreateTeam.
    /// </summary>
    public Creature? GetHero(int heroId) => null;
    public int GetItemAmount(string itemId) => 0;
    public DragonData GetOwnedDragon(int dragonId) => default;

    /// <summary>
    /// Passes the id and level through and keeps the rest fixed, with an unlocked active skill, an
    /// unlocked passive and a locked one.
    /// </summary>
    public DragonData BuildDragon(string dragonConfigId, int level) => new()
    {
        DragonConfigId = dragonConfigId,
        Level = level,
        Color = TileColor.RED,
        Attack = 300,
        CriticalRateFactor = 0.2f,
        CriticalDamageFactor = 0.5f,
        SkillsData =
        [
            new DragonData.SkillData { Id = "storm", Unlocked = true },
            new DragonData.SkillData { Id = "add_mod", Unlocked = true, IsPassive = true },
            new DragonData.SkillData { Id = "damage_mod", Unlocked = false, IsPassive = true },
        ],
    };
}
