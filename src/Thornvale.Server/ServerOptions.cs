using System.Reflection;
using Thornvale.Core.Shared;

namespace Thornvale.Server;

/// <summary>Where the server keeps its data and listens. Port 0 takes any free one.</summary>
public sealed record ServerOptions(string DataFolder)
{
    public const int UsualHttpPort = 8180, UsualGamePort = 8181;

    internal string DataFile => Path.Combine(DataFolder, "server.db");

    public int HttpPort { get; init; }
    public int GamePort { get; init; }
    /// <summary>Whether players may buy things in the store, although it takes play money only.</summary>
    public bool TestStore { get; init; } = true;
    /// <summary>New players are led through the lessons of their first hour. Otherwise they begin behind them, with all that they would have by then.</summary>
    public bool Lessons { get; init; }
    /// <summary>Developers try out things that players must not: the server answers their routes, and switches on what they need.</summary>
    public bool Developer { get; init; }
    /// <summary>Whether the process is the server's own, which ends when it is asked to.</summary>
    public bool OwnsProcess { get; init; }
    /// <summary>Older clients can't read its replies, and are asked to update.</summary>
    public Version OldestClient { get; init; } = new(BuildVersion.MAJOR, BuildVersion.MINOR);
    public TimeProvider Time { get; init; } = TimeProvider.System;
    /// <summary>Reads the world as it is on a day, while the server runs. Without it nothing changes with the months.</summary>
    public Func<DateTimeOffset, WorldContent>? ReadWorld { get; init; }
    /// <summary>Where its routes, renewals and deeds are found.</summary>
    public IEnumerable<Assembly> Assemblies { get; init; } = [typeof(ServerOptions).Assembly];
    /// <summary>Hears of the server's own errors, besides whoever reads its console.</summary>
    public Action<string, Exception?>? Failed { get; init; }
    /// <summary>What players find and summon.</summary>
    public Random Random { get; init; } = Random.Shared;
}
