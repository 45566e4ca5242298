using System.Globalization;
using Thornvale.Server.Chat;

namespace Thornvale.Server.Players;

/// <summary>
/// What players are called until they choose a name. It follows the language that they play in, and all others know them by it, as by any name.
/// </summary>
public sealed class GivenNames(GameWorld world, ChatBook chat)
{
    /// <summary>Nobody knows yet which language he speaks.</summary>
    public static string First(int player) => $"Wanderer {player}";

    public void Translate(PlayerRequest player, string language)
    {
        var given = player.Memory<Given>();
        if (given.Language == language || player.State.Commander.Nick != (given.Name ?? First(player.PlayerId))) return;
        if (!world.Translations[language].TryGetValue("world.newcomer", out var pattern)) return;
        given = player.Remember<Given>();
        (given.Language, given.Name) = (language, string.Format(CultureInfo.InvariantCulture, pattern, player.PlayerId));
        if (given.Name == player.State.Commander.Nick) return;
        player.Change(s => s.Commander).Nick = given.Name;
        player.Tell<CommanderSetNickMessage>(player.PlayerId); // the reply with the texts has no place for it
        chat.Refresh(player);
    }

    [StoredAs("Given")]
    sealed class Given
    {
        public string Language { get; set; } = "en";
        public string? Name { get; set; }
    }
}
