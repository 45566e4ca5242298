using Newtonsoft.Json.Linq;

namespace Thornvale.Core.Model.State;

/// <summary>An action that the server keeps open until the player has decided.</summary>
[JsonConverter(typeof(LongRunningProcessConverter))]
public class LongRunningProcess
{
    public int Id { get; set; }
    public ProcessType ProcessType { get; set; }
    public ProcessStatus Status { get; set; }
    public ILongRunningProcessData Data { get; set; } = new UndefinedLongRunningProcessData();
}

public class LongRunningProcessCollection : Collection<int, LongRunningProcess>
{
    public override string CollectionId => "RunningProcesses";
}

public enum ProcessType
{
    UNDEFINED,
    GEAR_SUBSTATS_REROLL,
    HERO_SUMMON_SELECTION,
}

public enum ProcessStatus
{
    CREATED,
    COMPLETED,
    FAILURE,
}

public interface ILongRunningProcessData;

public class UndefinedLongRunningProcessData : ILongRunningProcessData;

public class GearRerollLongRunningProcessData : ILongRunningProcessData
{
    /// <summary>The gear that is rolled anew, and the record with its new values.</summary>
    public int GearId { get; set; }
    public int LinkedGearId { get; set; }
}

public class HeroSummonSelectionLongRunningProcessData : ILongRunningProcessData
{
    public string[] HeroesToSelect { get; set; } = [];
    public string ScrollId { get; set; } = "";
    public CreatureRarity Rarity { get; set; }
}

sealed class LongRunningProcessConverter : VariantConverter<LongRunningProcess>
{
    protected override LongRunningProcess Create(JObject json, Type declaredType) => new()
    {
        Data = json["ProcessType"]?.ToString() switch
        {
            "GEAR_SUBSTATS_REROLL" => new GearRerollLongRunningProcessData(),
            "HERO_SUMMON_SELECTION" => new HeroSummonSelectionLongRunningProcessData(),
            _ => new UndefinedLongRunningProcessData(),
        },
    };
}
