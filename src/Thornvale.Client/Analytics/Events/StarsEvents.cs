namespace Thornvale.Client.Analytics;

/// <summary>Rewards for the stars of a map.</summary>
public sealed class StarsEvents(AnalyticsContext context) : EventBase(context, EventCategories.STARS)
{
    public static class StarChallengeAction
    {
        public const string VIEW = "View", CLAIM = "Claim";
    }

    public static class Mode
    {
        public const string CAMPAIGN = "C", DUNGEON = "D";
    }

    /// <param name="action">A <see cref="StarChallengeAction"/>.</param>
    /// <param name="mode">A <see cref="Mode"/>.</param>
    public AnalyticsEvent OpenStarReward(Difficulty difficulty, string action, string mode, string hexMapId, int regionIndex, int tier) =>
        CreateEvent("star_reward").AddParam("Action", action)
            .AddParam("Id", $"{difficulty}_{(mode == Mode.DUNGEON ? hexMapId : regionIndex)}_{tier}").AddParam("Mode", mode);
}
