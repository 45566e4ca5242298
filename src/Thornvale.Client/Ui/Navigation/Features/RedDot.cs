using Autofac;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>Something that may wait for the player at a place. The place's module brings it; a place can have several.</summary>
/// <param name="IsPrize">The player has earned it.</param>
public sealed record RedDot(Destination Way, Func<bool> Waits, bool IsPrize);

public static class RedDotRegistration
{
    /// <summary>News of these types wait there, until somebody clears them.</summary>
    public static void RedDot(this ContainerBuilder services, Destination way, params NotificationType[] news) =>
        services.RedDot(way, (Gamestate player) => player.NotificationCollection.Has(news));

    /// <summary>A service knows whether something waits there.</summary>
    public static void RedDot<T>(this ContainerBuilder services, Destination way, Func<T, bool> waits, bool isPrize = false) where T : notnull =>
        services.Register((T service) => new RedDot(way, () => waits(service), isPrize)).SingleInstance();

    public static void RedDot<T1, T2>(this ContainerBuilder services, Destination way, Func<T1, T2, bool> waits, bool isPrize = false)
        where T1 : notnull where T2 : notnull =>
        services.Register((T1 first, T2 second) => new RedDot(way, () => waits(first, second), isPrize)).SingleInstance();
}
