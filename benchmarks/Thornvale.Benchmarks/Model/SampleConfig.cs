using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Benchmarks.Model;

/// <summary>A configuration of the size of a real one: 300 heroes, 1,000 skills, 500 battles, and what goes with them.</summary>
static class SampleConfig
{
    public static GameConfig Create()
    {
        var random = new Random(7);
        var config = new GameConfig { VersionHash = "benchmark" };

        config.CreaturesConfig.Creatures.AddRange(Enumerable.Range(0, 300).Select(i => new CreatureConfig
        {
            CreatureConfigId = $"hero_{i}",
            AppearanceId = $"hero_{i}_appearance",
            Name = $"creature.hero_{i}.name",
            Rarity = Pick<CreatureRarity>(random),
            Color = Pick<TileColor>(random),
            Class = Pick<CreatureClass>(random),
            Faction = Pick<CreatureFaction>(random),
            CriticalDamageFactor = 1.5f,
            CriticalChanceFactor = 0.15f,
            SpeedGainFactor = random.NextSingle(),
            ManaGainFactor = 1,
            BaseAttack = random.Next(1000),
            BaseDefense = random.Next(1000),
            BaseHealth = random.Next(10000),
            FamilyId = $"family_{i / 3}",
            SkillConfigId = $"skill_{i}",
            LeaderSkillConfigId = $"leader_{i % 40}",
            PassiveAbilities = [$"passive_{i}", $"passive_{i + 1}"],
        }));

        config.SkillsConfig.Skills.AddRange(Enumerable.Range(0, 1000).Select(i => CreateSkill(i, random)));
        config.SkillsLevelsConfig.UpgradeSkills.AddRange(Enumerable.Range(0, 250).Select(i => new SkillLevelsConfig
        {
            Levels = [.. Enumerable.Range(4 * i, 4).Select(skill => $"skill_{skill}")],
        }));
        config.TimedEffectsConfig.TimedEffects.AddRange(Enumerable.Range(0, 300).Select(i => new NumberChangingTimedEffectConfig
        {
            TimedEffectId = $"effect_{i}",
            Category = TimedEffectCategory.HEALTH_CHANGING,
            TimedEffectIcon = $"icon_{i}",
            ChangeValue = i,
        }));
        config.PassiveAbilitiesConfig.PassiveAbilities.AddRange(Enumerable.Range(0, 500).Select(i => new PassiveAbilityConfig
        {
            PassiveAbilityId = $"passive_{i}",
            Category = "STATS",
            Condition = "SELF.HEALTH < 50",
            ModificatorFormula = "SELF.ATTACK * 0.2",
            CreatureMods = [$"mod_{i}"],
        }));

        foreach (var difficulty in Enum.GetValues<Difficulty>().Skip(1))
            config.BattleActionsConfig.Configs.AddRange(Enumerable.Range(0, 125).Select(i => CreateBattle($"battle_{i}", difficulty, random)));

        config.HexMapsConfig.HexMaps.AddRange(Enumerable.Range(0, 40).Select(i => new HexMapConfig
        {
            Id = $"map_{i}",
            StartingHexName = "tile_0",
            MapType = MapType.CAMPAIGN,
            AvailableInDifficulties = [Difficulty.NORMAL, Difficulty.HARD],
            Tiles = [.. Enumerable.Range(0, 100).Select(tile => CreateTile(tile))],
        }));

        foreach (var i in Enumerable.Range(0, 1500))
            config.GameItemsConfig.AddType(new GameItemType(Pick<GameItemCategory>(random), $"item_{i}", i, false, 0, false));
        config.PackagesConfig.AddRange(Enumerable.Range(0, 400).Select(i => new InAppPurchasePackage
        {
            Id = $"package_{i}",
            Category = ShopItemCategory.PACKS,
            Tags = [ShopItemTags.HOT, ShopItemTags.WIDE],
            Items = [.. Enumerable.Range(0, 4).Select(item => CreateReward(item))],
        }));
        return config;
    }

    static BaseSkillConfig CreateSkill(int i, Random random)
    {
        BaseSkillConfig skill = (i % 4) switch
        {
            0 => new AttackSkillConfig { Type = SkillType.ATTACK, BaseDamageMultiplier = 1.5f, BaseSource = BaseSourceType.INVOKER_ATTACK },
            1 => new HealSkillConfig { Type = SkillType.HEAL, HealFactor = 0.2f, BaseSource = BaseSourceType.INVOKER_MAX_HEALTH },
            2 => new TimedEffectSkillConfig { Type = SkillType.TIME_EFFECT, TimeEffectId = $"effect_{i % 300}" },
            _ => new CompositeSkillConfig { Type = SkillType.COMPOSITE, ElementIds = [$"skill_{i - 1}", $"skill_{i - 2}", $"skill_{i - 3}"] },
        };
        skill.SkillId = $"skill_{i}";
        skill.IconId = $"skill_icon_{i}";
        skill.EffectCategory = "fire";
        skill.Scope = Pick<SkillScope>(random);
        skill.TargetRule = new TargetRule { SkillTargetProperty = SkillTargetProperty.HEALTH, Direction = RuleDirection.LOWEST };
        skill.Rarity = Pick<CreatureRarity>(random);
        skill.SuccessChance = 0.75f;
        skill.TurnsLeft = 2;
        return skill;
    }

    static BattleConfig CreateBattle(string id, Difficulty difficulty, Random random) => new()
    {
        BattleKey = new BattleKey { Id = id, Difficulty = difficulty },
        PotentialRewards = [.. Enumerable.Range(0, 6).Select(item => $"item_{item}")],
        DetailedPotentialRewards = [.. Enumerable.Range(0, 6).Select(item => CreateReward(item))],
        Waves =
        [
            .. Enumerable.Range(0, 3).Select(_ => new BattleConfig.WaveConfig
            {
                Enemies = [.. Enumerable.Range(0, 5).Select(_ => CreateEnemy(random))],
            }),
        ],
        BattlefieldName = "forest",
        Cost = new ItemCost { Name = "default_energy", Amount = 5 },
        Tags = [BattleHexTag.UnlockGrind],
        Revive = new Price(10, "gold"),
        StarTime2 = 120,
        StarTime3 = 60,
    };

    static CreatureDescription CreateEnemy(Random random) => new()
    {
        CreatureConfigId = $"hero_{random.Next(300)}",
        AppearanceId = $"hero_{random.Next(300)}_appearance",
        Rarity = Pick<CreatureRarity>(random),
        Color = Pick<TileColor>(random),
        Ascension = random.Next(6),
        Level = random.Next(60),
    };

    static HexMapTileConfig CreateTile(int i) => new()
    {
        Name = $"tile_{i}",
        Axial = new Axial(i % 10, i / 10),
        Type = HexMapTileConfig.FieldType.Battle,
        Sprite = "Temperate_Plains_1",
        ActionId = $"battle_{i}",
        Details = [new HexMapTileDetailConfig { Sprite = "tree" }, new HexMapTileDetailConfig { Sprite = "rock" }],
    };

    static RewardItem CreateReward(int i) => new() { Name = $"item_{i}", Amount = i + 1 };

    static T Pick<T>(Random random) where T : struct, Enum
    {
        var values = Enum.GetValues<T>();
        return values[random.Next(values.Length)];
    }
}
