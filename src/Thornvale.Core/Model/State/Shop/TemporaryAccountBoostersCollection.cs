namespace Thornvale.Core.Model.State;

public class TemporaryAccountBoostDetails
{
    /// <summary>The item that granted the boost.</summary>
    public string FromItem { get; set; } = "";
    public long EndTimestamp { get; set; }
}

public class TemporaryAccountBoostersCollection : Collection<string, TemporaryAccountBoostDetails>
{
    public override string CollectionId => "TemporaryAccountBoosters";
}
