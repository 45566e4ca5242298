using Newtonsoft.Json;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;

namespace Thornvale.Core.Tests.Model.Config;

public class GameConfigTests
{
    const string Json = """
        {
          "VersionHash": "abc",
          "GameItemsConfig": [{ "Category": "SOFT_CURRENCY", "Name": "coin", "SortValue": 3 }, null, { "Name": "old", "Deprecated": true }],
          "TimedEffectsConfig": { "TimedEffects": [{ "TimedEffectId": "shield", "Category": "SHIELD", "ChangeValue": 12 }] },
          "CreaturesConfig": { "Creatures": [{ "CreatureConfigId": "wolf", "FamilyId": "wolves" }, { "CreatureConfigId": "alpha", "FamilyId": "wolves" }] },
          "BoostersConfig": { "Boosters": [{ "BoosterConfigId": "axe" }] },
          "SkillsConfig": { "Skills": [{ "SkillId": "heal", "Type": "HEAL", "HealValue": 5, "TargetRule": { "Direction": "LOWEST" } }] },
          "RegionsMapConfig": [{ "MapId": "a" }, null, { "MapId": "b" }],
          "BattleActionsConfig": { "Configs": [{ "BattleKey": { "Id": "1-1", "Difficulty": "HARD" }, "StarTime_2": 30,
            "Waves": [{ "Enemies": [{ "CreatureId": "wolf", "HeroId": 4 }] }] }] },
          "GuildCheckInRewardsConfig": [{ "Tier": 1 }],
          "DragonsConfig": [{ "DragonConfigId": "red", "BaseStats": { "level": 1, "Attack": 100 },
            "ProgressPerLevel": [{ "StatChanges": { "Level": 2 }, "Cost": { "coin": 5 } }] }],
          "AscensionItemsConfig": [{ "Name": "rune", "Ascension": 2 }],
          "BattlefieldConfig": { "MovesCount": 1, "DamagePerComboLevel": 0.25 },
          "AutoEquipConfig": { "MAGE": [{ "Stat": { "Statistics": "ATTACK", "ModificationType": "ADD" }, "Weight": 2 }], "NINJA": [{ "Limit": 0 }] },
          "AwakeningCostConfig": { "EPIC": [{ "Size": "MEDIUM" }] },
          "GuildWarSiegeBoostersConfig": [{ "Id": "ram", "Icon": "x" }, 7, {}, { "Id": "ram", "CostToBuy": { "Cost": 3, "CurrencyItem": "coin" } }],
          "QuestsConfig": { "q": { "Type": "fuse_hero", "TypeData": { "HeroIds": ["wolf"] } }, "r": { "Type": "FUSE_HERO", "TypeData": {} } },
          "SystemNotificationsConfig": { "DoNotDisturbStart": "22:00:00", "DoNotDisturbEnd": "7:30" },
          "ScrollsBoostsConfig": [{ "Type": "RARITY_BOOST_ASTRAL", "Multiplier": 2 }, {}],
          "DragonsTavernMissionsConfig": [{ "Id": "m", "Requirements": { "RARITY": ["epic", 5], "color": ["RED"], "POWER": [12000] } }]
        }
        """;

    static GameConfig Read(string json, GameConfig? config = null)
    {
        config ??= new GameConfig();
        config.Clear();
        ModelJson.Populate(json, config);
        return config;
    }

    [Fact]
    public void Reads_each_table_into_its_records()
    {
        var config = Read(Json);

        Assert.Equal("abc", config.VersionHash);
        Assert.Equal(["coin", "old"], config.GameItemsConfig.Select(type => type.Name));
        Assert.Equal(GameItemCategory.SOFT_CURRENCY, config.GameItemsConfig.GetCategory("coin"));
        Assert.Equal(GameItemCategory.UNDEFINED, config.GameItemsConfig.GetCategory("unknown"));
        Assert.Equal((true, false), (config.GameItemsConfig.GetType("coin")!.IsInLottery, config.GameItemsConfig.GetType("old")!.IsAvailable));
        Assert.Equal(12, Assert.IsType<NumberChangingTimedEffectConfig>(config.TimedEffectsConfig.GetTimedEffectConfig("shield")).ChangeValue);
        Assert.Equal(["wolf", "alpha"], config.CreaturesConfig.GetFamilyMembers("alpha"));
        var heal = Assert.IsType<HealSkillConfig>(config.SkillsConfig.GetSkillConfig("heal"));
        Assert.Equal((5, RuleDirection.LOWEST), (heal.HealValue, heal.TargetRule!.Direction));
        Assert.Equal(1, config.RegionsMapConfig.FindIndex(region => region.MapId == "b"));
        var battle = config.BattleActionsConfig.GetBattleActionConfig("1-1", Difficulty.HARD)!;
        Assert.Equal((30, 1f), (battle.StarTime2, battle.OptimalMoveChance));
        Assert.Equal(("wolf", 4), (battle.Waves[0].Enemies[0].CreatureConfigId, battle.Waves[0].Enemies[0].Id));
        Assert.Equal(100, config.DragonsConfig.GetConfig("red")!.GetStats(2).Attack);
        Assert.Equal(2, config.ascensionItemsConfig.GetConfigByName("rune")!.Ascension);
        Assert.Equal(0.25f, config.BattlefieldConfig.DamagePerComboLevel);
        Assert.Equal(-1, config.AutoEquipConfig[CreatureClass.MAGE][0].Limit);
        Assert.Equal(0, config.AutoEquipConfig[CreatureClass.UNDEFINED][0].Limit);
        var ram = Assert.Single(config.GuildWarSiegeBoostersConfig).Value;
        Assert.Equal(("x", new Price(3, "coin")), (ram.Icon, ram.CostToBuy));
        Assert.Equal(["wolf"], Assert.IsType<FuseHeroQuestConfig>(config.QuestsConfig["q"]).TypeData.HeroIds);
        Assert.Equal(typeof(QuestConfig), config.QuestsConfig["r"].GetType());
        Assert.Equal((TimeSpan.FromHours(22), TimeSpan.Zero),
            (config.SystemNotificationsConfig.DoNotDisturbStart, config.SystemNotificationsConfig.DoNotDisturbEnd));
        Assert.Equal([typeof(ScrollsRarityBoostConfig), typeof(ScrollsDropRateBoostConfig)], config.ScrollsBoostsConfig.Select(boost => boost.GetType()));
        var requirements = config.DragonsTavernMissionsConfig.GetConfig("m")!.Requirements;
        Assert.Equal(2, requirements.Count);
        Assert.Equal([CreatureRarity.EPIC, CreatureRarity.LEGENDARY], Assert.IsType<TavernMissionRarityRequirementConfig>(requirements[0]).Rarities);
        Assert.Equal([12000], Assert.IsType<TavernMissionPowerRequirementConfig>(requirements[1]).Power);
    }

    /// <summary>What one read leaves behind must neither double nor outlive the next one.</summary>
    [Fact]
    public void Reads_the_next_configuration_into_the_same_parts()
    {
        var config = Read(Json);
        var once = ModelJson.Write(config);
        var skills = config.SkillsConfig;
        Assert.NotNull(skills.GetSkillConfig("heal"));

        Read(Json, config);
        Assert.Equal(once, ModelJson.Write(config));

        Read("""{ "SkillsConfig": { "Skills": [{ "SkillId": "hit", "Type": 1 }] }, "GearConfig": null }""", config);
        Assert.Null(skills.GetSkillConfig("heal"));
        Assert.IsType<AttackSkillConfig>(skills.GetSkillConfig("hit"));
        Assert.Equal("abc", config.VersionHash);

        config.Clear();
        Assert.Equal(ModelJson.Write(Cleared()), ModelJson.Write(config));

        // Single values outlive the clearing.
        static GameConfig Cleared()
        {
            var fresh = new GameConfig { VersionHash = "abc" };
            fresh.BattlefieldConfig.MovesCount = 1;
            fresh.BattlefieldConfig.DamagePerComboLevel = 0.25f;
            fresh.SystemNotificationsConfig.DoNotDisturbStart = TimeSpan.FromHours(22);
            return fresh;
        }
    }

    [Theory]
    [InlineData("""{ "SkillsConfig": { "Skills": [{ "SkillId": "a" }] } }""")]
    [InlineData("""{ "QuestsConfig": { "q": {} } }""")]
    [InlineData("""{ "ScrollsBoostsConfig": [{ "Type": 0 }] }""")]
    [InlineData("""{ "GameItemsConfig": [{ "Name": "coin" }, { "Name": "coin" }] }""")]
    [InlineData("""{ "CreaturesConfig": { "Creatures": [{ "BaseHealth": "12" }] } }""")]
    public void A_table_that_makes_no_sense_ends_the_read(string json)
    {
        var config = Read(Json);
        Assert.ThrowsAny<JsonException>(() => Read(json, config));

        Read(Json, config);
        Assert.Equal(ModelJson.Write(Read(Json)), ModelJson.Write(config));
    }

    [Theory]
    [InlineData("\"HEAL\"", typeof(HealSkillConfig))]
    [InlineData("\"3\"", typeof(HealSkillConfig))]
    [InlineData("3", typeof(HealSkillConfig))]
    [InlineData("\"heal\"", typeof(BaseSkillConfig))]
    [InlineData("99", typeof(BaseSkillConfig))]
    [InlineData("\"DANCE\"", typeof(BaseSkillConfig))]
    public void The_type_selects_the_class_of_a_skill(string type, Type expected) =>
        Assert.IsType(expected, ModelJson.Read<BaseSkillConfig>($$"""{ "SkillId": "a", "Type": {{type}} }"""));

    [Theory]
    [InlineData("\"BOMB\"", typeof(BombTimedEffectConfig), TimedEffectCategory.BOMB)]
    [InlineData("\"CREATURE_COLOR\"", typeof(ModColorTimedEffectConfig), TimedEffectCategory.CREATURE_COLOR)]
    [InlineData("\"STUN\"", typeof(TimedEffectConfig), TimedEffectCategory.STUN)]
    [InlineData("37", typeof(ModNumberStatTimedEffectConfig), TimedEffectCategory.APPLY_MANA_MODIFIER)]
    [InlineData("\"bomb\"", typeof(TimedEffectConfig), TimedEffectCategory.BOMB)]
    public void The_category_selects_the_class_of_a_timed_effect(string category, Type expected, TimedEffectCategory value)
    {
        var effect = ModelJson.Read<TimedEffectConfig>($$"""{ "TimedEffectId": "a", "Category": {{category}} }""")!;
        Assert.IsType(expected, effect);
        Assert.Equal(("a", value), (effect.TimedEffectId, effect.Category));
    }

    [Fact]
    public void A_timed_effect_without_a_category_is_empty() =>
        Assert.Equal("", ModelJson.Read<TimedEffectConfig>("""{ "TimedEffectId": "a" }""")!.TimedEffectId);
}
