namespace Thornvale.Core.Model.Config;

public class XpBoostConfig : ConfigTables
{
    /// <summary>How long the account's boost may become by buying more.</summary>
    public int MaxTotalBoostDurationInSeconds { get; set; }
    public List<XpBoost> Boosts { get; set; } = [];

    public XpBoost? GetBoost(string name) => Boosts.Find(boost => boost.Name == name);
}

public class XpBoost
{
    /// <summary>The id of the shop package that sells the boost.</summary>
    public string Name { get; set; } = "";
    public int HoursDuration { get; set; }
}
