using System.Net;

namespace Thornvale.Server;

/// <summary>Where the server keeps its data and listens. Port 0 takes any free one.</summary>
public sealed record ServerOptions(string DataFolder)
{
    /// <summary>Only this computer, unless told otherwise.</summary>
    public IPAddress Address { get; init; } = IPAddress.Loopback;
    public int HttpPort { get; init; }
    public int GamePort { get; init; }
    public TimeProvider Time { get; init; } = TimeProvider.System;
}
