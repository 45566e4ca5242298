namespace Thornvale.Core.Rules;

/// <summary>Whether a hero can be given up for another one, or for a fusion.</summary>
public static class Retirement
{
    /// <summary>What only mentions the hero, or goes on without him.</summary>
    static readonly CapturingFeature[] LetGo = [CapturingFeature.FUSION_INFO, CapturingFeature.TAVERN_MISSION, CapturingFeature.TITAN_EXHAUSTED];

    public static bool CanBeGivenUp(this Creature hero) => hero.HeldBy() == CapturingFeature.NONE;

    /// <summary>The first that holds him back.</summary>
    public static CapturingFeature HeldBy(this Creature hero) => hero.LockedBy.FirstOrDefault(feature => !LetGo.Contains(feature));
}
