namespace Thornvale.Client.App;

/// <summary>Remembers which version of the terms the player has accepted.</summary>
public sealed class TermsOfServiceManager(SettingsStore settings)
{
    const string _KEY_TERMS_OF_SERVICE = "TERMS_OF_SERVICE_SHOWN";
    const int _VERSION = 1;

    public bool AcceptedCurrentVersion => settings.GetInt(_KEY_TERMS_OF_SERVICE) == _VERSION;
    public void AcceptTerms() => settings.SetInt(_KEY_TERMS_OF_SERVICE, _VERSION);
}
