using Thornvale.Core.Model.Promotions;

namespace Thornvale.Server.World;

/// <summary>What makes the altar different from day to day, by summoning/week.json.</summary>
public sealed class SummonWeek
{
    /// <summary>What makes scrolls better on some days.</summary>
    public Dictionary<DayOfWeek, CrmPromotion> Boosts { get; set; } = [];

    /// <summary>Each has a week, in turn.</summary>
    public List<SpecialGachaConfig> SpecialSummons { get; set; } = [];
}
