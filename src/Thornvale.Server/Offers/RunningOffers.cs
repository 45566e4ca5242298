namespace Thornvale.Server.Offers;

/// <summary>Which offers a player has, and which he has had.</summary>
[StoredAs("RunningOffers")]
sealed class RunningOffers
{
    public List<Run> Now { get; set; } = [];

    /// <summary>By its name, the day from which each was counted that has begun.</summary>
    public Dictionary<string, int> Begun { get; set; } = [];

    /// <summary>When the last one popped up.</summary>
    public int PopUpDay { get; set; }

    /// <param name="Name">That of its file.</param>
    public sealed record Run(string Name, int PromotionId, long End);
}
