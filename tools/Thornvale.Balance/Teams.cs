using Thornvale.Core.Model.Config;
using Thornvale.Server.World;

namespace Thornvale.Balance;

/// <summary>Random teams as players might put them together.</summary>
static class Teams
{
    public const int Size = 5;

    public static string[] Draw(SampleWorld world, Random random, Func<CreatureConfig, bool>? condition = null)
    {
        var heroes = world.Heroes.Where(hero => condition?.Invoke(hero) ?? true).ToArray();
        random.Shuffle(heroes);
        return [.. heroes.Take(Size).Select(hero => hero.CreatureConfigId)];
    }

    /// <summary>A hero of each of these rarities.</summary>
    public static string[] Draw(SampleWorld world, Random random, IEnumerable<CreatureRarity> rarities)
    {
        var heroes = world.Heroes.ToList();
        return [.. rarities.Select(rarity =>
        {
            var hero = random.GetItems<CreatureConfig>([.. heroes.Where(hero => hero.Rarity == rarity)], 1)[0];
            heroes.Remove(hero);
            return hero.CreatureConfigId;
        })];
    }
}
