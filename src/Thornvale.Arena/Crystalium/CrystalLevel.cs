using Thornvale.Client.Services.Arena;

namespace Thornvale.Arena.Crystalium;

/// <summary>A crystal as large as this level makes it.</summary>
/// <param name="Bonus">In percent, or in points for speed.</param>
public sealed record CrystalLevel(Statistics Statistic, TileColor Color, int Level, int MaxLevel, int Bonus)
{
    public bool IsHighest => Level >= MaxLevel;

    public string GetBonus(LocalizationManager texts, bool withSign = false) =>
        CrystaliumService.IsDirectValue(Statistic) ? texts.FormatAsNumber(Bonus, withSign) : texts.FormatAsPercent(Bonus / 100f, withSign);
}
