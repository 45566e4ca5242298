namespace Thornvale.Core.Model.State;

public class RefreshStamps
{
    [Replaced] public List<Stamp> Stamps { get; set; } = [];
}

public class Stamp
{
    public string Name { get; set; } = "";
    public long Timestamp { get; set; }
}
