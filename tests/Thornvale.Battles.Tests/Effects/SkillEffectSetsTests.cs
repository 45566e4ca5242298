using Thornvale.Battles.Effects.Skills;
using Thornvale.Battles.Tests.Window;

namespace Thornvale.Battles.Tests.Effects;

public sealed class SkillEffectSetsTests
{
    [Fact]
    public void Every_skill_of_the_world_has_a_look()
    {
        using var game = new RunningGame();
        var sets = game.Get<SkillEffectSets>();
        var skills = game.App.Get<GameConfig>().SkillsConfig.Skills.Where(skill => skill.Type != SkillType.COMPOSITE).ToArray();
        Assert.All(skills, skill => Assert.NotNull(sets.FindSkill(skill.EffectCategory)));
        Assert.All(skills.Where(skill => skill.CommonEffectCategory.Length > 0), skill => Assert.NotNull(sets.FindCommon(skill.CommonEffectCategory)));
    }
}
