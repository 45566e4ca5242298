using Thornvale.Client.Services.Attribution;

namespace Thornvale.Client.Services.StandIns;

/// <summary>Stands in for the attribution service: it knows a random number for this installation, and no links but those that developers tell it.</summary>
public sealed class LocalAttribution(SettingsStore store) : IAttributionPlatform
{
    const string Key = "stand_in.attribution";

    public AppsFlyerServiceCallbacks? Callbacks { get; private set; }

    public string Id
    {
        get
        {
            if (!store.Has(Key)) store.SetString(Key, Guid.NewGuid().ToString());
            return store.GetString(Key)!;
        }
    }

    public void Start(AppsFlyerServiceCallbacks callbacks) => Callbacks = callbacks;

    public void SetUninstallToken(string firebaseToken)
    {
    }
}
