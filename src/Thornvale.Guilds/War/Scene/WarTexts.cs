namespace Thornvale.Guilds.War;

public static class WarTexts
{
    /// <summary>What the guild waits for, and how long.</summary>
    public static string DescribeWarPhase(this LocalizationManager texts, WarPhase phase, long secondsLeft) =>
        phase == WarPhase.FINISHED ? texts.GetText("guild_war.war_map.header.phase.finished")
        : LocalizationHelper.GetWarTimerDescriptionFromPhase(phase) is { Length: > 0 } ids
            ? texts.GetText(ids, texts.FormatAsTimer(Math.Max(1, secondsLeft), 2)) : "";
}
