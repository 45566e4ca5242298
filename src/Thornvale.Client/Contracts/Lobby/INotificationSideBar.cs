namespace Thornvale.Client.Contracts.Lobby;

/// <summary>The bar of in-game notifications, registered under "NotificationSideBar". It keeps quiet while anybody blocks it.</summary>
public interface INotificationSideBar
{
    void Block(object source);
    void Unblock(object source);
}
