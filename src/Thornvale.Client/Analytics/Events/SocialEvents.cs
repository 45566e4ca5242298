/*
 * Builds the events for linking, unlinking and leaving an account. Facebook has methods with fixed
 * event names, while the other services share LinkSocial and UnlinkSocial, which build the name
 * from the service's type.
 */
namespace Thornvale.Client.Analytics;

/// <summary>Linking the account to sign-in services, and leaving it.</summary>
public sealed class SocialEvents(AnalyticsContext context) : EventBase(context, EventCategories.SETTINGS)
{
    public enum ConnectionSource { Popup, Start, Settings }

    public AnalyticsEvent LinkFacebook(bool success, int attempt, ConnectionSource source) =>
        CreateEvent("fb_connect").AddParam("Result", success ? "success" : "fail").AddParam("Attempts", attempt).AddParam("Where", source);

    public AnalyticsEvent UnlinkFacebook() => CreateEvent("fb_log_out");

    /// <summary>
    /// The type becomes part of the event's name: "abc" gives "abc_connect". Passing "fb" would mix
    /// these events with those of LinkFacebook.
    /// </summary>
    public AnalyticsEvent LinkSocial(string socialType, bool success, int attempt, ConnectionSource source) =>
        CreateEvent($"{socialType}_connect").AddParam("Result", success ? "success" : "fail").AddParam("Attempts", attempt)
            .AddParam("Where", source);

    /// <summary>
    /// Pass the same socialType as to LinkSocial, or the two event names will not pair up.
    /// </summary>
    public AnalyticsEvent UnlinkSocial(string socialType) => CreateEvent($"{socialType}_log_out");
    public AnalyticsEvent ChangeAccount(string action) => CreateEvent("logout_saved").AddParam("Action", action);
    public AnalyticsEvent DiscardAccount(string action) => CreateEvent("logout_data_loss").AddParam("Action", action);
}
