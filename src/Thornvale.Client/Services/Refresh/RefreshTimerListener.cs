namespace Thornvale.Client.Services.Refresh;

/// <summary>A screen that shows something with an end, and needs to know what comes after it.</summary>
public sealed class RefreshTimerListener
{
    /// <summary>For the log.</summary>
    public required string Name { get; init; }

    /// <summary>Whether the server's news are due at this time, in server seconds.</summary>
    public required Func<long, bool> Condition { get; set; }

    /// <summary>Each second, with the server's time.</summary>
    public Action<long>? OnTick { get; init; }

    /// <summary>The news are there, or could not be had. Only those for which they were due hear of it.</summary>
    public Action<bool>? OnRefresh { get; init; }

    /// <summary>It is over with the first news.</summary>
    public bool RemoveOnRefresh { get; init; }

    /// <summary>How often it has asked in a row, and until when it waits.</summary>
    internal int RefreshRequestSequence { get; set; }
    internal long BlockUntilTimestamp { get; set; }
}
