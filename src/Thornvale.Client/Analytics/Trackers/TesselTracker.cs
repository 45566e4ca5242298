using Thornvale.Client.App;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Client.Analytics;

/// <summary>Posts every event with all it holds to the makers' own collector, if the settings name one. Nobody waits for an answer.</summary>
public sealed class TesselTracker(ClientOptions options, HttpClient http) : IAnalyticsTracker
{
    readonly string? _completeUrl = options.EventCollector is { } address ? GameApiConfig.Checked(address) : null;

    public void Send(AnalyticsEvent analyticsEvent)
    {
        if (_completeUrl != null && !analyticsEvent.Name.StartsWith("finished_event_", StringComparison.Ordinal))
            SendWebRequest(_completeUrl, new() { ["data"] = ModelJson.Write(analyticsEvent.Properties) }).Forget();
    }

    async Task SendWebRequest(string address, Dictionary<string, string> form)
    {
        try { using var answer = await http.PostAsync(address, new FormUrlEncodedContent(form)); }
        catch (HttpRequestException) { } // the event is lost, and nothing else
    }
}
