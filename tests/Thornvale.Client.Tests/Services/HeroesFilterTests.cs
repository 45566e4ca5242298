using Thornvale.Client.Services.Filters;
using static Thornvale.Client.Services.Filters.HeroSkillTag;

namespace Thornvale.Client.Tests.Services;

public sealed class HeroesFilterTests
{
    readonly GameConfig _config = new();
    readonly HeroTagService _tags;
    readonly HeroesFilter _filter;
    readonly Creature[] _heroes;

    public HeroesFilterTests()
    {
        _tags = new(_config, new MemoryLog());
        _filter = new(_tags, _config);
        _config.CreatureMods.Mods.Add(new() { ModId = "attack", Category = CreatureModCategory.MOD_ATTACK });
        _config.PassiveAbilitiesConfig.PassiveAbilities.AddRange(
        [
            new() { PassiveAbilityId = "lead", Condition = "battle.mode.pvp AND target.color.blue", CreatureMods = ["attack"] },
            new() { PassiveAbilityId = "lead_all", Category = "composite", ElementIds = ["lead"] },
            new() { PassiveAbilityId = "twice", Category = "composite", ElementIds = ["again"] },
            new() { PassiveAbilityId = "again", Category = "recast_on_kill", SkillId = "heal" },
        ]);
        _config.SkillsConfig.Skills.AddRange(
        [
            new CompositeSkillConfig { SkillId = "blow", Type = SkillType.COMPOSITE, ElementIds = ["hit", "stun"] },
            new AttackSkillConfig { SkillId = "hit", Type = SkillType.ATTACK, Scope = SkillScope.DEFENDER_ALL,
                BaseSource = BaseSourceType.INVOKER_DEFENSE, ArmorPiercing = .5f, RepeatCount = 1 },
            new TimedEffectSkillConfig { SkillId = "stun", Type = SkillType.TIME_EFFECT, Scope = SkillScope.DEFENDER_TARGET, TimeEffectId = "stun" },
            new HealSkillConfig { SkillId = "heal", Type = SkillType.HEAL, Scope = SkillScope.SELF },
        ]);
        _config.TimedEffectsConfig.TimedEffects.Add(new() { TimedEffectId = "stun", Category = TimedEffectCategory.STUN });
        _config.CreaturesConfig.Creatures.AddRange(
        [
            new() { CreatureConfigId = "knight", Color = TileColor.RED, LeaderSkillConfigId = "lead_all", SkillConfigId = "blow", PassiveAbilities = ["twice"] },
            new() { CreatureConfigId = "monk", Color = TileColor.BLUE, SkillConfigId = "missing", PassiveAbilities = ["again"] },
        ]);
        _heroes =
        [
            Hero(1, "knight", CapturingFeature.HERO_LOCKED), Hero(2, "monk", CapturingFeature.PVP_DEFENDER), Hero(3, "knight"), Hero(4, "stranger"),
        ];
    }

    Creature Hero(int id, string config, params CapturingFeature[] locked)
    {
        var kind = _config.CreaturesConfig.GetCreatureConfig(config) ?? new();
        return new()
        {
            Id = id, CreatureConfigId = config, LockedBy = locked, Color = kind.Color, LeaderSkillConfigId = kind.LeaderSkillConfigId,
            SkillConfigId = kind.SkillConfigId, PassiveAbilities = kind.PassiveAbilities,
        };
    }

    [Fact]
    public void Tags_tell_what_a_hero_does_through_all_parts_of_his_skills()
    {
        _tags.PrepareTags(_heroes);
        HeroSkillTag[] known = [.. Enum.GetValues<HeroSkillTag>().Where(tag => tag is not ALL && _tags.CheckSkillTag("knight", tag))];
        Assert.Equal(
        [
            LEADER_SKILL_STAT_ATTACK, LEADER_SKILL_BATTLE_MODE_CAMPAIGN, LEADER_SKILL_BATTLE_MODE_DUNGEON, LEADER_SKILL_BATTLE_MODE_PVP,
            LEADER_SKILL_BATTLE_MODE_GUILD, HERO_SKILL_IGNORE_DEF, HERO_SKILL_HEAL, HERO_SKILL_BASED_DEF, HERO_SKILL_RECAST, HERO_SKILL_MULTI_HIT,
            HERO_SKILL_SINGLE_TARGET, HERO_SKILL_AOE_TARGET, HERO_SKILL_SELF_TARGET,
        ], known);
        Assert.True(_tags.CheckStatusTag("knight", HeroBuffStatusTag.HERO_STATUS_BUFF_SHIELD, HeroDebuffStatusTag.HERO_STATUS_DEBUFF_STUN));
        Assert.False(_tags.CheckSkillTag("monk", HERO_SKILL_HEAL)); // without a skill of his own nothing is known of him
        Assert.False(_tags.CheckSkillTag("nobody", ALL));
    }

    [Theory]
    [InlineData("", HeroSkillTag.NONE, 4)]
    [InlineData("target.color.blue", LEADER_SKILL_TARGET_BLUE, 4)]
    [InlineData("battle.mode.pvp AND target.color.blue", LEADER_SKILL_TARGET_BLUE | LEADER_SKILL_BATTLE_MODE_PVP, 1)]
    [InlineData("battle.mode.titan", LEADER_SKILL_BATTLE_MODE_GUILD, 1)]
    public void A_leader_helps_everywhere_unless_his_skill_names_a_battle(string condition, HeroSkillTag expected, int modes)
    {
        _config.PassiveAbilitiesConfig.PassiveAbilities[0].Condition = condition;
        _tags.PrepareTags([new CreatureConfig { CreatureConfigId = "leader", LeaderSkillConfigId = "lead" }]);
        Assert.Equal(expected != HeroSkillTag.NONE, _tags.CheckSkillTag("leader", expected));
        HeroSkillTag[] all = [LEADER_SKILL_BATTLE_MODE_CAMPAIGN, LEADER_SKILL_BATTLE_MODE_DUNGEON, LEADER_SKILL_BATTLE_MODE_PVP, LEADER_SKILL_BATTLE_MODE_GUILD];
        Assert.Equal(modes, all.Count(mode => _tags.CheckSkillTag("leader", mode)));
    }

    [Fact]
    public void Tags_follow_a_new_configuration()
    {
        _tags.PrepareTags(_heroes);
        _config.SkillsConfig.Skills.Clear();
        _config.VersionHash = "new";
        _tags.PrepareTags(_heroes);
        Assert.False(_tags.CheckSkillTag("knight", HERO_SKILL_IGNORE_DEF));
    }

    public static TheoryData<HeroesFilterSet, int[], int[]> Choices => new()
    {
        { new(), [1, 2, 3], [1, 2, 3] },
        { new() { SelectedColors = { TileColor.RED, TileColor.GREEN } }, [1, 3], [1, 3] },
        { new() { SelectedColors = { TileColor.RED }, SelectedLocks = { CreatureLockFilter.LOCKED } }, [1], [1] },
        { new() { SelectedLocks = { CreatureLockFilter.UNLOCKED } }, [2, 3], [3] },
        { new() { SelectedLocks = { CreatureLockFilter.LOCKED, CreatureLockFilter.UNLOCKED } }, [1, 2, 3], [1, 3] },
        { new() { SelectedLocks = { CreatureLockFilter.LEADER } }, [1, 3], [1, 3] },
        { new() { SelectedHeroSkills = { HeroesSkillFilter.REVIVE, HeroesSkillFilter.HEAL } }, [1, 3], [1, 3] },
        { new() { SelectedBuffSkills = { HeroesStatusesBuffFilter.SHIELD }, SelectedDebuffSkills = { HeroesStatusesDebuffFilter.STUN } }, [1, 3], [1, 3] },
        { new() { SelectedDebuffSkills = { HeroesStatusesDebuffFilter.SLEEP } }, [], [] },
        { new() { SelectedToggleDummiesOptions = { ToggleDummiesOptionsFilter.SHOW_DUMMIES } }, [1, 2, 3], [] },
    };

    [Theory, MemberData(nameof(Choices))]
    public void A_hero_must_match_each_kind_of_choice(HeroesFilterSet choice, int[] inLists, int[] inTabs)
    {
        _filter.SaveFilter(choice);
        Assert.Equal(inLists, _filter.FilterCreatures(_heroes).Select(hero => hero.Id));
        Assert.Equal(inTabs, _filter.FilterHeroTab(_heroes).Select(hero => hero.Id));
    }

    [Fact]
    public void A_fusion_needs_kinds_of_heroes_and_kinds_have_no_stars()
    {
        _config.RecipesConfig.Recipes.Add(new() { Ingredients = [new() { Id = "monk" }] });
        _filter.CurrentFilter.SelectedLocks.Add(CreatureLockFilter.FUSION);
        List<CreatureConfig> Filtered() => _filter.FilterHeroStates(_config.CreaturesConfig.Creatures, hero => hero);
        Assert.Equal("monk", Assert.Single(Filtered()).CreatureConfigId);
        Assert.Equal(2, Assert.Single(_filter.FilterCreatures(_heroes)).Id);
        _filter.CurrentFilter.SelectedAscensions.Add(1);
        Assert.Empty(Filtered());
    }
}
