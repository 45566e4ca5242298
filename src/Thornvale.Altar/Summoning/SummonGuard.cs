namespace Thornvale.Altar.Summoning;

/// <summary>Lets nothing come between the player and his new heroes: while somebody is called there is no way back, and no news pop up.</summary>
public sealed class SummonGuard(Summon summon, ApplicationNavigation navigation, CurrencyPanel2 currencies, NotificationSideBar sideBar,
    WindowNotificationsManager news)
{
    IDisposable? _noWayBack;

    public void Begin()
    {
        summon.Changed += Follow;
        Follow();
    }

    public void End()
    {
        summon.Changed -= Follow;
        Protect(false);
        sideBar.Unblock(this);
    }

    void Follow()
    {
        Protect(!summon.IsIdle);
        if (summon.Stage == OpenScrollStage.NONE) sideBar.Unblock(this);
        else sideBar.Block(this); // also as long as the player looks at those who came
        news.AllowedNotification = summon.IsIdle ? [NotificationType.CRM_PROMOTION] : [];
    }

    void Protect(bool busy)
    {
        if (busy == (_noWayBack != null)) return;
        _noWayBack?.Dispose();
        _noWayBack = busy ? navigation.BlockGoBack() : null;
        currencies.SetInteractable(!busy);
    }
}
