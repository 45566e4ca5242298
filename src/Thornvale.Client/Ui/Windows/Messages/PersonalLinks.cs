using System.Text.RegularExpressions;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Lets the pages that a text links to know who comes.</summary>
public static partial class PersonalLinks
{
    public static string Add(string text, int playerId, string playerName) => Link().Replace(text, link =>
    {
        var address = link.Groups[1].Value;
        return $"<link={address}{(address.Contains('?') ? '&' : '?')}playerId={playerId}&playerName={Uri.EscapeDataString(playerName)}>";
    });

    [GeneratedRegex("""<link=["']?([^">']+)["']?>""")]
    private static partial Regex Link();
}
