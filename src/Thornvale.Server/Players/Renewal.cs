namespace Thornvale.Server.Players;

/// <summary>
/// Brings up to date what changes by itself with time, before a route sees it. Every class that derives from this one is found by itself; its constructor may
/// ask for any service of the server. It runs before each request: first look whether anything is due.
/// </summary>
public abstract class Renewal
{
    public abstract void Renew(PlayerRequest player);
}
