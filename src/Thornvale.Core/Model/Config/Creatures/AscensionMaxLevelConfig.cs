namespace Thornvale.Core.Model.Config;

/// <summary>The highest hero level for each ascension.</summary>
public class AscensionMaxLevelConfig : List<AscensionMaxLevel>
{
    public int GetMaxLevelForAscension(int ascension) => Find(entry => entry.Ascension == ascension)?.MaxLevel ?? 0;

    public int GetMaxAscension() => this.Select(entry => entry.Ascension).DefaultIfEmpty().Max();
}

public class AscensionMaxLevel
{
    public int Ascension { get; set; }
    public int MaxLevel { get; set; }
}
