namespace Thornvale.Client.Services.Adverts;

/// <summary>Whether adverts may be chosen by what the player does elsewhere.</summary>
public static class AdTrackingService
{
    /// <summary>Desktops have no advertising id by which he could be followed.</summary>
    public static bool IsLimitedAdTracking() => true;
}
