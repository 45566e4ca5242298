namespace Thornvale.Server.War;

/// <summary>What a guild remembers from war to war.</summary>
public sealed class WarPast
{
    /// <summary>In the leagues; null before the first war.</summary>
    public int? Score { get; set; }

    /// <summary>The day's wars, and when that day ends.</summary>
    public int WarsToday { get; set; }
    public long DayEnds { get; set; }

    /// <summary>When a computed leader signs the guild up.</summary>
    public long SignsUpAt { get; set; }

    /// <summary>Whom the leader has sent to the next war, and whom he has left at home. The others go by the usual rules.</summary>
    public Dictionary<int, MemberParticipationStatus> Choices { get; set; } = [];

    /// <summary>Where squads of members who sit out stood, by their ids. They go back there when their owners fight again.</summary>
    public Dictionary<string, string> Places { get; set; } = [];

    /// <summary>What was given since then counts for the next war.</summary>
    public long LastWarEnded { get; set; }

    /// <summary>The ids of the last wars, the newest last.</summary>
    public List<string> Wars { get; set; } = [];
}

/// <summary>How many wars there have been on this server.</summary>
[StoredAs("WarCount")]
public sealed class WarCount
{
    public int Value { get; set; }
}
