using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Contracts.Market;

namespace Thornvale.Shop;

/// <summary>The forge with a tab for each kind of things that are found in pieces.</summary>
public sealed class ForgeMainPanel(ForgeItems items, Gamestate gamestate, SignalBus signals, WindowStack windows, ToastManager2 toasts, ItemTooltipHelper details,
    InGameNotificationsService notifications, ForgeConvertShardsIntoItemMessage convert, FeatureGuide guide, WebContent help, BackButtonManager back)
    : SelectableModelBase, IChanges
{
    ForgeKind _kind = ForgeKind.All[0];

    public event Action? OnChange;
    /// <summary>The player has made this.</summary>
    public event Action<ForgeItem>? Forged;

    public WebContent Help { get; } = help.SetTargetContent(WebViewHelpContent.FORGE);
    public GenericTabBar TabBar => field ??= new(TabClicked, ForgeKind.All.Select(kind => kind.Label));
    public ForgePageIndex Page => _kind.Page;
    public IReadOnlyList<ForgeItem> Items { get; private set; } = [];

    public override void Selected()
    {
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        Refresh();
    }

    /// <summary>Who comes back later finds the tab that he has left.</summary>
    void TabClicked(int index)
    {
        RequestTab((ForgePageIndex)index);
        back.SetActiveFeature(ApplicationFeatures.FORGE, new ForgeSceneParameters { TabId = Page });
    }

    public void RequestTab(ForgePageIndex page)
    {
        _kind = ForgeKind.All.FirstOrDefault(kind => kind.Page == page, ForgeKind.All[0]);
        Refresh();
    }

    /// <summary>Where relics lie broken.</summary>
    public Task GoToRift() => guide.Visit(Destinations.WitchRift, ApplicationFeatures.FORGE);

    public Task ShowDetails(ForgeItem item) => details.OpenItemWindowAsync(new RewardItem { Name = item.Id, Amount = item.Owned }, CreatureWindowLocation.FORGE);

    /// <summary>Tells how many pieces it takes. When there are enough, the player may have it made.</summary>
    public async Task<Result> Open(ForgeItem item)
    {
        var kind = _kind;
        var agreed = await windows.Ask(new ForgeShardConversionWindow(windows, toasts, item, kind.Description));
        notifications.ClearNotification<InGameNotificationDetails>(news => ForgeKind.ItemOf(news) == item.Id);
        Refresh();
        if (!agreed) return Result.Ok;
        Result conversion = await convert.DecideAsync(new() { ShardId = item.Id });
        if (!conversion.Success) return conversion;
        Forged?.Invoke(item);
        toasts.Show(new Toast { Description = kind.Finished });
        return conversion;
    }

    void Refresh()
    {
        Items = items.Read(_kind);
        foreach (var (button, kind) in TabBar.Buttons.Zip(ForgeKind.All))
            button.Notification = gamestate.NotificationCollection.Has(kind.News);
        TabBar.SelectTab((int)Page);
        OnChange?.Invoke();
    }
}
