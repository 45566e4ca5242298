namespace Thornvale.Core.Model.State;

public class Relic
{
    public int Id { get; set; }
    public int Level { get; set; }
    public string ConfigId { get; set; } = "";
    public int UsedBy { get; set; }
    public string PassiveEffectId { get; set; } = "";
}

public class RelicsCollection : Collection<int, Relic>
{
    public int Capacity { get; set; }

    /// <summary>Those that take a place: what heroes wear takes none.</summary>
    public int UnusedCount => AllItemsEnumerable.Count(relic => relic.UsedBy == Gear.FREE);
}
