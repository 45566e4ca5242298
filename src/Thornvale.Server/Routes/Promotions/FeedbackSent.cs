namespace Thornvale.Server.Routes.Promotions;

/// <summary>How the player likes the game. Whoever runs the server can read it.</summary>
sealed class FeedbackSent : Route<FeedbackSentRequest>
{
    const int MostStars = 5, LongestOpinion = 1000;

    protected override void Handle(PlayerRequest player, FeedbackSentRequest request)
    {
        var (feedback, opinion) = (player.Remember<Feedback>(), request.Opinion ?? "");
        (feedback.Stars, feedback.Time) = (Math.Clamp(request.Stars, 1, MostStars), player.Now);
        feedback.Opinion = opinion[..Math.Min(opinion.Length, LongestOpinion)];
    }

    [StoredAs("Feedback")]
    sealed class Feedback
    {
        public int Stars { get; set; }
        public string Opinion { get; set; } = "";
        public long Time { get; set; }
    }
}
