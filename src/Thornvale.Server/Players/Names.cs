namespace Thornvale.Server.Players;

/// <summary>Which names players may give themselves, their guilds and their teams.</summary>
static class Names
{
    /// <summary>Who bears one of these would pass for somebody of the house, or insult the others.</summary>
    static readonly string[] Refused = ["admin", "moderator", "support", "official", "server", "thornvale", "idiot", "stupid", "nazi", "hitler"];

    public static bool IsAllowed(string name, int shortest, int longest) =>
        name.Length >= shortest && name.Length <= longest && name == name.Trim() && !name.Any(char.IsControl)
        && !Refused.Any(string.Concat(name.Where(char.IsLetter)).ToLowerInvariant().Contains);
}
