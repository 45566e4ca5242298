namespace Thornvale.Client.Services.Teams;

/// <summary>From what the player may take into a kind of battle beside heroes and dragon.</summary>
public interface IBoosterStock
{
    /// <summary>How many kinds come along.</summary>
    int UnlockedBoostersSlots { get; }
    List<BoosterInfo> GetAllAvailableBoosters();

    /// <summary>In so many places the same one may stand.</summary>
    int MostOfAKind => 1;

    /// <summary>The key of what to know before something comes along; empty when there is nothing.</summary>
    string NoteIds => "";

    /// <summary>The key of what stands where there is nothing to take along.</summary>
    string NoneIds => "team.boosters.none";

    /// <summary>By place; nothing where there is none, or where it is used up.</summary>
    List<BoosterInfo?> GetBoostersCard(IEnumerable<string> selectedBoosters);
}
