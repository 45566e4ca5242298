namespace Thornvale.Core.Rules;

public static class LessonRules
{
    /// <summary>A lost battle leaves a newcomer only the next try, so it must never fail for want of energy.</summary>
    public static bool FightsForFree(Gamestate player) => player.ScheduledOnboarding is [var lesson, ..] && lesson.StartsWith("battle_", StringComparison.Ordinal);
}
