namespace Thornvale.Client.Contracts.Battles;

/// <summary>A run of battles that repeats by itself.</summary>
public interface IMultiBattleService
{
    bool IsActive { get; }

    /// <summary>How many battles of the run have begun.</summary>
    int CurrentBattle { get; }
    int MaxBattles { get; }

    /// <summary>Ends the run; its summary stays.</summary>
    void Reset();

    /// <summary>Shows what the run has brought, until the player closes it.</summary>
    /// <param name="offerStatistics">Offers the way to the statistics in place of a mere close button.</param>
    /// <returns>Whether the player wants to see the statistics.</returns>
    Task<bool> ShowSummary(bool offerStatistics);
}
