namespace Thornvale.Guilds.War;

public static class WarTexts
{
    /// <summary>What the guild waits for, and how long.</summary>
    public static string DescribeWarPhase(this LocalizationManager texts, WarPhase phase, long secondsLeft) =>
        phase == WarPhase.FINISHED ? texts.GetText("guild_war.war_map.header.phase.finished")
        : LocalizationHelper.GetWarTimerDescriptionFromPhase(phase) is { Length: > 0 } ids ? texts.GetText(ids, texts.FormatAsTimer(Math.Max(1, secondsLeft), 2)) : "";

    /// <summary>As it stands in the middle of a sentence.</summary>
    public static string DescribeRarity(this LocalizationManager texts, CreatureRarity rarity) =>
        texts.GetText($"heroes.rarity.{rarity}".ToLowerInvariant()).ToLower(texts.GetCultureInfo());
}
