namespace Thornvale.Core.Model.Config;

/// <summary>The items that raise skills, and the heroes they work for.</summary>
public class SkillbooksConfig : ConfigTables
{
    public List<SkillbookConfig> Skillbooks { get; set; } = [];

    public SkillbookConfig? GetConfig(string id) => Skillbooks.Find(book => book.Id == id);

    public CreatureRarity GetRarity(string id) => GetConfig(id)?.MaxRarity ?? CreatureRarity.UNDEFINED;

    /// <summary>The colours that the book works for; all five when it names none.</summary>
    public TileColor[] GetWorkingColors(string id) =>
        GetConfig(id)?.WorkingColors ?? [TileColor.RED, TileColor.GREEN, TileColor.BLUE, TileColor.YELLOW, TileColor.PURPLE];
}

public class SkillbookConfig
{
    public string Id { get; set; } = "";
    public CreatureRarity MaxRarity { get; set; }
    public TileColor[]? WorkingColors { get; set; }
}
