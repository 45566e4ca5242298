using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Services.Downloads;

/// <summary>What players and those who publish the game promise each other, in the browser.</summary>
public sealed class LegalPages(StaticContentManager pages, LocalizationManager texts, ISystemLinks links, AnalyticsManager analytics)
{
    /// <param name="where">For the statistics.</param>
    public void OpenTermsOfService(string where)
    {
        analytics.Send(analytics.GamePreparationEvents.TosEvent(GamePreparationEvents.TosAction.Link, where));
        pages.OpenPage("terms-of-service", texts.CurrentLanguage, links);
    }

    /// <inheritdoc cref="OpenTermsOfService"/>
    public void OpenPrivacyPolicy(string where)
    {
        analytics.Send(analytics.GamePreparationEvents.OpenPolicyEvent(where));
        pages.OpenPage("privacy-policy", texts.CurrentLanguage, links);
    }
}
