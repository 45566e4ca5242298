namespace Thornvale.Core.Model.Battle;

/// <summary>A rule that the server adds to one battle. What the text and the number mean depends on the type.</summary>
public class BattleSpecialRule
{
    public BattleRuleType Type { get; set; }
    public string ModificatorId { get; set; } = "";
    public int Value { get; set; }
}

public enum BattleRuleType
{
    UNDEFINED,

    /// <summary>Every creature of the side gets the passive ability named by the text.</summary>
    CREATURE_MODIFICATION,

    /// <summary>The battle ends at this server time, in seconds.</summary>
    TIME_LIMIT,
    TURN_LIMIT,

    /// <summary>The filters list what the line-up may hold, separated by ";".</summary>
    AUTO_FILTER_COLOR,
    AUTO_FILTER_FACTION,
    AUTO_FILTER_CLASS,
    AUTO_FILTER_RARITY,
    AUTO_FILTER_ASCENSION,
}
