namespace Thornvale.Core.Model.Promotions;

/// <summary>Makes the client send an analytics event.</summary>
public class AnalyticsEventContent : CrmContent
{
    public string EventName { get; set; } = "";
}
