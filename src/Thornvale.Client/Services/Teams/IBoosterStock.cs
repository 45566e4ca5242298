namespace Thornvale.Client.Services.Teams;

/// <summary>From what the player may take into a kind of battle beside heroes and dragon.</summary>
public interface IBoosterStock
{
    /// <summary>How many kinds come along.</summary>
    int UnlockedBoostersSlots { get; }
    List<BoosterInfo> GetAllAvailableBoosters();

    /// <summary>In so many places the same one may stand.</summary>
    int MostOfAKind => 1;

    /// <summary>By place; nothing where there is none, or where it is used up.</summary>
    List<BoosterInfo?> GetBoostersCard(IEnumerable<string> selectedBoosters);
}
