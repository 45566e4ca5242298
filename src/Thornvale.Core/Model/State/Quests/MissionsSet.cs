namespace Thornvale.Core.Model.State;

/// <summary>Missions that begin anew together.</summary>
[JsonConverter(typeof(MissionsSetConverter))]
public class MissionsSet
{
    public List<Mission> Missions { get; set; } = [];
    public long ResetTimestamp { get; set; }
}

public class DailyMissions : MissionsSet;
public class WeeklyMissions : MissionsSet;
public class MonthlyMissions : MissionsSet;

sealed class MissionsSetConverter : PartConverter<MissionsSet, MissionsSetConverter.Json>
{
    public sealed class Json
    {
        public List<Mission>? Missions { get; set; }
        public long ResetTimestamp { get; set; }
    }

    protected override void Fill(MissionsSet part, Json json) => (part.Missions, part.ResetTimestamp) = (json.Missions ?? [], json.ResetTimestamp);
    protected override Json ToJson(MissionsSet part) => new() { Missions = part.Missions, ResetTimestamp = part.ResetTimestamp };
}
