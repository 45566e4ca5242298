namespace Thornvale.Core.Rules;

/// <summary>What the tavern asks of players.</summary>
public static class TavernRules
{
    /// <summary>Waits for newcomers until it is done. It can't be exchanged.</summary>
    public const string FirstMission = "tavern_tutorial_mission";

    /// <summary>The item that opens the best room for a week. Offers of it have its name in that of their series.</summary>
    public const string Pass = "dragons_tavern_pass";

    const float Minute = 60, Hour = 60;

    /// <summary>All difficulties of a mission tell the same story.</summary>
    public static string StoryOf(string missionId) => missionId.IndexOf("_level", StringComparison.Ordinal) is > 0 and var end ? missionId[..end] : missionId;

    /// <summary>What it costs to end a mission now: so much for each hour that has begun, and more for those who have skipped many already today.</summary>
    public static int SpeedUpPrice(this DragonsTavernConfig config, int skippedMinutes, long secondsLeft)
    {
        var minutes = Math.Max(1, (int)MathF.Ceiling(secondsLeft / Minute));
        var price = (int)MathF.Ceiling(minutes / Hour) * config.SpeedUpMissionPricePerHour.Cost;
        var surcharge = Math.Min(skippedMinutes / Hour * config.SpeedUpPricePercentageModifierPerHour, config.SpeedUpPricePercentageModifierLimit);
        return price + (int)MathF.Ceiling(surcharge * price);
    }
}
