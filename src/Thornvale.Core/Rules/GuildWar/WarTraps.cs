namespace Thornvale.Core.Rules.GuildWar;

/// <summary>What a trap under a squad does in a battle.</summary>
public static class WarTraps
{
    const string Prefix = "guild_wars_";
    static readonly string[] Passive = ["caltrap", "swamp", "strengthen_barricade", "standard_barricade"];

    /// <summary>The ability that everybody in the battle gets. What is no trap is an ability itself.</summary>
    public static string AbilityOf(string id, GameConfig config) =>
        config.GuildWarTrapConfig.GetConfig(id) == null ? id : $"{Prefix}{id}{(Passive.Contains(id) ? "_p" : "")}";

    /// <summary>Events bring abilities of the same kind, which are no traps.</summary>
    public static bool IsTrap(string ability) => ability.StartsWith(Prefix, StringComparison.Ordinal);
}
