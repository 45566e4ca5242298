using System.Globalization;

namespace Thornvale.Server;

/// <summary>Where a server listens. It notes that beside its data, for others who would use them.</summary>
public sealed record ServerPorts(int Http, int Game)
{
    /// <returns>Nothing while no server listens yet.</returns>
    public static ServerPorts? Read(string dataFolder)
    {
        try
        {
            return File.ReadAllText(FileIn(dataFolder)).Split(' ') is [var http, var game]
                ? new(int.Parse(http, CultureInfo.InvariantCulture), int.Parse(game, CultureInfo.InvariantCulture))
                : null;
        }
        catch (Exception e) when (e is IOException or FormatException) { return null; }
    }

    internal void Write(string dataFolder) => File.WriteAllText(FileIn(dataFolder), string.Create(CultureInfo.InvariantCulture, $"{Http} {Game}"));

    /// <summary>For a server that ends, and for one that begins where another was killed.</summary>
    internal static void Forget(string dataFolder) => File.Delete(FileIn(dataFolder));

    static string FileIn(string dataFolder) => Path.Combine(dataFolder, "server.ports");
}
