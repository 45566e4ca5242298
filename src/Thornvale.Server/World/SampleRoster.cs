using Thornvale.Combat.Engine;

namespace Thornvale.Server.World;

/// <summary>Somebody who owns nothing: enough for battles whose teams are given, with dragons that nobody has to own.</summary>
sealed class SampleRoster(GameConfig config) : IPlayerRoster
{
    public Creature? GetHero(int heroId) => null;
    public int GetItemAmount(string itemId) => 0;
    public DragonData GetOwnedDragon(int dragonId) => default;

    public DragonData BuildDragon(string dragonConfigId, int level) => config.BuildDragon(dragonConfigId, level);
}
