namespace Thornvale.Core.Model.State;

/// <summary>Shards that add up to a hero, a scroll or another item.</summary>
public class Shard
{
    public string RelatedGameItem { get; set; } = "";
    public int Amount { get; set; }
    public long ReceiveTimestamp { get; set; }
}

public class ShardCollection : Collection<int, Shard>;
