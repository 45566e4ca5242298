namespace Thornvale.Core.Model.Config;

/// <summary>The ascension level that an item belongs to.</summary>
public class AscensionItemsConfig : List<AscensionItemConfig>
{
    public AscensionItemConfig? GetConfigByName(string name) => Find(item => item.Name == name);
}

public class AscensionItemConfig
{
    public string Name { get; set; } = "";
    public int Ascension { get; set; }
}
