using Thornvale.Core.Model.Promotions;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Shop.Notices;

/// <summary>Asks how the player likes the game. Who likes it most is led to where he can say so in public, all others are asked why.</summary>
public sealed class RateUsWindow(RateUsMessage message, WindowStack windows, FeedbackSentMessage feedback, AnalyticsManager analytics,
    ISystemLinks links, ClientOptions options) : SelectableModelBase, IQuestion<bool>, IChanges
{
    public enum MODE { DEFAULT, OPINION, THANKS }
    const int _MAX_STARS = 5;

    public event Action? OnChange;

    public string HeroAssetPath => message.HeroAsset;
    public MODE Mode { get; private set; }
    /// <summary>0 until one is chosen.</summary>
    public int ClickedStar { get; private set; }
    public string Opinion { get; private set; } = "";

    public override void Selected() => Report(RateUsAction.VIEW);

    public void StarClicked(int stars)
    {
        ClickedStar = stars;
        OnChange?.Invoke();
    }

    public void OpinionChanged(string text)
    {
        Opinion = text;
        OnChange?.Invoke();
    }

    public void RateButtonClicked()
    {
        Report(RateUsAction.RATE);
        if (ClickedStar < _MAX_STARS) Mode = MODE.OPINION;
        else if (Uri.TryCreate(options.StorePage, UriKind.Absolute, out var page) && page.Scheme == Uri.UriSchemeHttps)
        {
            links.Open(page);
            Leave();
        }
        else Mode = MODE.THANKS;
        OnChange?.Invoke();
    }

    public void Send()
    {
        SendFeedback(FeedbackAction.SEND);
        Mode = MODE.THANKS;
        OnChange?.Invoke();
    }

    /// <summary>What he has written so far is sent all the same.</summary>
    public void Exit()
    {
        SendFeedback(FeedbackAction.CLOSE);
        Leave();
    }

    public void ThankYou()
    {
        analytics.Send(analytics.GamePreparationEvents.RateUsFeedback(FeedbackAction.THANKS));
        Leave();
    }

    public void Close()
    {
        Report(RateUsAction.CLOSE);
        Leave();
    }

    void Leave() => windows.Close(this).Forget();
    void Report(RateUsAction action) => analytics.Send(analytics.GamePreparationEvents.RateUsWindow(action, ClickedStar));

    void SendFeedback(FeedbackAction action)
    {
        analytics.Send(analytics.GamePreparationEvents.RateUsFeedback(action));
        feedback.Send(new() { SentIntentionally = action == FeedbackAction.SEND, Stars = ClickedStar, Opinion = Opinion }, _ => { });
    }
}
