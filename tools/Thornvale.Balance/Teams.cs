using Thornvale.Core.Model.Config;
using Thornvale.Server.World;

namespace Thornvale.Balance;

/// <summary>Random teams as players might put them together.</summary>
static class Teams
{
    public const int Size = 5;

    public static string[] Draw(SampleWorld world, Random random, Func<CreatureConfig, bool>? condition = null)
    {
        var heroes = Heroes(world).Where(hero => condition?.Invoke(hero) ?? true).ToArray();
        random.Shuffle(heroes);
        return [.. heroes.Take(Size).Select(hero => hero.CreatureConfigId)];
    }

    /// <summary>Only heroes have a skill for leaders.</summary>
    public static IEnumerable<CreatureConfig> Heroes(SampleWorld world) => world.Config.CreaturesConfig.Creatures.Where(creature => creature.LeaderSkillConfigId != "");
}
