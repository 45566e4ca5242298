namespace Thornvale.Core.Model.Config;

/// <summary>The battlefields that players can set behind their defence team.</summary>
public class DefenseBackgroundsConfig : List<DefenseBackgroundConfig>
{
    public DefenseBackgroundConfig? GetConfigById(string background) => Find(config => config.Background == background);
}

public class DefenseBackgroundConfig
{
    public bool AvailableToBuy { get; set; }
    public Price CostToUnlock { get; set; }
    public string Background { get; set; } = "";
}
