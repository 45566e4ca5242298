namespace Thornvale.Client.Analytics;

/// <summary>Redeem codes.</summary>
public sealed class CodeEvents(AnalyticsContext context) : EventBase(context, EventCategories.CODE)
{
    public enum RedeemCodeAction { ADD, CLAIM, CANCEL, VIEW }

    public AnalyticsEvent RedeemCodeEvent(RedeemCodeAction action, string code, string? status) =>
        CreateEvent("redeem_code").AddParam("Action", action).AddParam("Code", code).AddParam("Status", status switch
        {
            "CLAIMED" or "CLAIMED_CALENDAR" => "Success",
            "USED_CODE" => "Used",
            "EXPIRED_CODE" => "Expired",
            "INVALID_CODE" => "Incorrect",
            _ => status,
        });
}
