using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Thornvale.Client.Services.Attribution;

/// <summary>Receives what the attribution service tells, as JSON.</summary>
public sealed class AppsFlyerServiceCallbacks(ILog log)
{
    public event Action<string>? OnDeepLink;
    /// <summary>Whether it worked, and the link or the error.</summary>
    public event Action<bool, string>? OnInviteLink;

    /// <summary>Where the player came from when he installed the game.</summary>
    public void onConversionDataSuccess(string conversionData) => Follow(conversionData);
    public void onConversionDataFail(string error) => log.Error($"onConversionDataFail {error}");
    /// <summary>What has opened the game now.</summary>
    public void onAppOpenAttribution(string attributionData) => Follow(attributionData);
    public void onAppOpenAttributionFailure(string error) => log.Error($"onAppOpenAttributionFailure {error}");
    public void onInviteLinkGenerated(string link) => OnInviteLink?.Invoke(true, link);
    public void onInviteLinkGeneratedFailure(string error) => OnInviteLink?.Invoke(false, error);

    void Follow(string data)
    {
        try
        {
            if (JObject.Parse(data)["deep_link_value"] is JValue { Value: string link }) OnDeepLink?.Invoke(link);
        }
        catch (JsonException e) { log.Warn("the attribution service sent something unreadable", e); }
    }
}
