using Thornvale.Server.World;

namespace Thornvale.DevTools.Tests;

/// <summary>What becomes of a creature and its skill when a developer changes them.</summary>
public sealed class CreatureEditingTests
{
    readonly GameConfig _config = SampleWorld.Load().Config;

    Creature Hero() => new GameWorld(SampleWorld.Load().Content).Creatures.Build(
        _config.CreaturesConfig.Creatures.Find(creature => Levels(creature.SkillConfigId) != null)!.CreatureConfigId, 1, 30, 3);
    SkillLevelsConfig? Levels(string skill) => _config.SkillsLevelsConfig.GetLevelsSkillConfig(skill);

    [Theory]
    [InlineData("ASCENSION", 9, 6)]
    [InlineData("LEVEL", 99, 30)]
    [InlineData("AWAKENING", 4, 3)]
    [InlineData("CRITICAL_CHANCE_FACTOR", 1.5f, 1)]
    [InlineData("SPEED_GAIN", .05f, .1f)]
    public void Each_value_keeps_its_limits(string name, float value, float expected)
    {
        var (hero, stat) = (Hero(), CreatureStat.AllOf(_config).Single(stat => stat.Name == name));
        stat.Set(hero, value);
        Assert.Equal(expected, stat.Get(hero));
    }

    [Fact]
    public void What_belongs_together_changes_together()
    {
        var (hero, stats) = (Hero(), CreatureStat.AllOf(_config).ToDictionary(stat => stat.Name));
        hero.Awakening = 3;
        stats["ASCENSION"].Set(hero, 2);
        Assert.Equal((2, 20), (hero.Awakening, hero.Level));
        stats["HEALTH"].Set(hero, 77);
        Assert.Equal((77, 77), (hero.Health, hero.StartHealth)); // or he would begin with what he had
        var levels = Levels(hero.SkillConfigId)!;
        stats["SKILL_LEVEL"].Set(hero, 99);
        Assert.Equal((levels.Levels[^1], levels.MaxLevel - 1), (hero.SkillConfigId, hero.SkillLevel)); // or the fight would know nothing of it
    }

    [Fact]
    public void A_changed_skill_keeps_what_nobody_has_changed_and_a_new_one_works()
    {
        var (hero, skills) = (Hero(), new DebugSkills(_config, new LocalizationManager(new SettingsStore(), new BuiltInTexts([]), new MemoryLog())));
        var before = new AttackSkillConfig
        {
            Type = SkillType.ATTACK, SkillId = "blow", Scope = SkillScope.DEFENDER_TARGET, BaseDamageMultiplier = 2.5f, TrueDamage = true, IconId = "fist",
        };
        var changed = Assert.IsType<AttackSkillConfig>(skills.Make(hero, EditedSkill.Of(before) with { SelectedScope = SkillScope.DEFENDER_ALL }, before));
        Assert.Equal((SkillScope.DEFENDER_ALL, 2.5f, true, "fist"), (changed.Scope, changed.BaseDamageMultiplier, changed.TrueDamage, changed.IconId));
        var healing = Assert.IsType<HealSkillConfig>(skills.Make(hero, new(SkillType.HEAL, SkillScope.SELF, "", 0), before));
        Assert.Equal((1f, "fist"), (healing.HealFactor, healing.IconId));
        Assert.Equal(1, skills.Make(hero, new(SkillType.CHANGE_EFFECT, SkillScope.SELF, "burn", 0), before).TurnsLeft);

        _config.SkillsConfig.Skills.Clear(); // a new configuration has come
        Assert.Same(changed, skills.Find(changed.SkillId));
    }
}
