namespace Thornvale.Battles.Tutorial;

/// <summary>How the scripts of battles speak, point and report.</summary>
public sealed record BattleLessonServices(DialogPanelHelper Dialogs, ObjectHighlighter2 Highlighter, OnboardingAnalyticsHelper Analytics, MainLoop Loop, ILog Log)
{
    /// <summary>Every first hero has his own words.</summary>
    public string OfFirstHero(string words) => Dialogs.ResolveMessage($"{words}_selected");
}
