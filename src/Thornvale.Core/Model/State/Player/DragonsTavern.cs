namespace Thornvale.Core.Model.State;

/// <summary>Missions for heroes who have nothing better to do.</summary>
public class DragonsTavern
{
    public int AdventureLevel { get; set; }
    public bool PassActive { get; set; }
    public long PassExpireTimestamp { get; set; }
    public int CompletedMissionsCount { get; set; }
    public int MissionsSlots { get; set; }
    public long NextMissionsRerollTimestamp { get; set; }
    public int FreeRerollsLeftCount { get; set; }
    public int SkippedMinutes { get; set; }
    [Replaced] public List<TavernMission> Missions { get; set; } = [];
}

public class TavernMission
{
    public string Id { get; set; } = "";
    public bool Active { get; set; }
    public long StartTimestamp { get; set; }
    public long EndTimestamp { get; set; }
    public List<int> HeroesIds { get; set; } = [];
    public bool BonusPrizesRequirementsFulfilled { get; set; }
}
