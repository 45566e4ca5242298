using System.Security.Cryptography;
using System.Text;

namespace Thornvale;

/// <summary>
/// The settings hold the key to the player's account. A copy lies beside his world, for whoever clears them away. Only he finds it there:
/// it is named after him, his computer and his folder, so that nobody who gets the world from him plays in his name.
/// </summary>
static class SpareSettings
{
    public static string Of(string data) => Of(data, Environment.UserName, Environment.MachineName);

    internal static string Of(string data, string user, string computer)
    {
        var owner = SHA256.HashData(Encoding.UTF8.GetBytes($"{user}\n{computer}\n{Path.TrimEndingDirectorySeparator(Path.GetFullPath(data))}"));
        return Path.Combine(data, "server", $"settings.{Convert.ToHexStringLower(owner)[..16]}.copy");
    }
}
