namespace Thornvale.Core.Model.State;

/// <summary>The places where heroes train.</summary>
[JsonConverter(typeof(ArenaConverter))]
public class Arena
{
    public List<ArenaSlot> ArenaSlots { get; set; } = [];
}

public class ArenaSlot
{
    public enum JobState { EMPTY, WORKING, FINISHED }

    public int SlotLevel { get; set; }
    public bool Unlocked { get; set; }
    public bool TrainingInProgress { get; set; }
    public int HeroId { get; set; }
    public long BeginTimestamp { get; set; }
    public long EndTimestamp { get; set; }

    public JobState GetJobState(long serverTime) => !TrainingInProgress ? JobState.EMPTY : EndTimestamp < serverTime ? JobState.FINISHED : JobState.WORKING;
}

sealed class ArenaConverter : PartConverter<Arena, ArenaConverter.Json>
{
    public sealed class Json
    {
        public List<ArenaSlot>? ArenaSlots { get; set; }
    }

    protected override void Fill(Arena part, Json json) => part.ArenaSlots = json.ArenaSlots ?? [];
    protected override Json ToJson(Arena part) => new() { ArenaSlots = part.ArenaSlots };
}
