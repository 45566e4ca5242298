namespace Thornvale.Core.Rules;

/// <summary>How near a great hero is after a streak of bad luck.</summary>
public enum PitySystemState
{
    INACTIVE,

    /// <summary>The player sees how far it is.</summary>
    THRESHOLD,

    /// <summary>The next scroll brings one.</summary>
    GUARANTEE,
}

/// <summary>Bad luck ends: who has opened so many scrolls in vain is certain of the next.</summary>
public static class PityRules
{
    /// <summary>Scrolls with the same one share a streak.</summary>
    public static string GetPityId(this ScrollsConfig scrolls, string scrollId) => scrolls.Get(scrollId).Pity is { Id.Length: > 0 } pity ? pity.Id : scrollId;

    public static Pity? GetPity(this ScrollsConfig scrolls, string scrollId) => scrolls.Get(scrolls.GetPityId(scrollId)).Pity;

    /// <param name="isAlwaysShown">For those who take part in a trial.</param>
    public static PitySystemState GetState(this Pity? pity, int streak, bool isAlwaysShown = false)
    {
        if (pity == null) return PitySystemState.INACTIVE;
        if (pity.Guarantee > 0 && streak > 0 && streak >= pity.Guarantee - 1) return PitySystemState.GUARANTEE;
        if (pity.Guarantee > 0 && streak > 0 && streak >= pity.Threshold) return PitySystemState.THRESHOLD;
        return pity.Threshold > 0 && isAlwaysShown ? PitySystemState.THRESHOLD : PitySystemState.INACTIVE;
    }
}
