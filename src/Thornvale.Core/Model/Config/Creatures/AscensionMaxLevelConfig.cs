namespace Thornvale.Core.Model.Config;

/// <summary>The highest hero level for each ascension.</summary>
public class AscensionMaxLevelConfig : List<AscensionMaxLevel>
{
    public int GetMaxLevelForAscension(int ascension) => Find(entry => entry.Ascension == ascension)?.MaxLevel ?? 0;

    /// <summary>The hero has nothing more to learn before his next star.</summary>
    public bool IsMaxed(Creature hero) => hero.Level >= GetMaxLevelForAscension(hero.Ascension);

    public int GetMaxAscension() => this.Select(entry => entry.Ascension).DefaultIfEmpty().Max();
}

public class AscensionMaxLevel
{
    public int Ascension { get; set; }
    public int MaxLevel { get; set; }
}
