using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Shop;

/// <summary>The forge with a tab for each kind of things that are found in pieces.</summary>
public sealed class ForgeMainPanel : SelectableModelBase, IChanges
{
    readonly ForgeItems _items;
    readonly Gamestate _gamestate;
    readonly SignalBus _signals;
    readonly WindowStack _windows;
    readonly ToastManager2 _toasts;
    readonly ItemTooltipHelper _details;
    readonly InGameNotificationsService _notifications;
    readonly ForgeConvertShardsIntoItemMessage _convert;
    readonly FeatureGuide _guide;
    ForgeKind _kind = ForgeKind.All[0];

    public ForgeMainPanel(ForgeItems items, Gamestate gamestate, SignalBus signals, WindowStack windows, ToastManager2 toasts, ItemTooltipHelper details,
        InGameNotificationsService notifications, ForgeConvertShardsIntoItemMessage convert, FeatureGuide guide, WebContent help)
    {
        (_items, _gamestate, _signals, _windows, _toasts, _details, _notifications, _convert, _guide, Help) = (items, gamestate, signals, windows, toasts, details,
            notifications, convert, guide, help);
        help.SetTargetContent(WebViewHelpContent.FORGE);
        TabBar = new(index => RequestTab((ForgePageIndex)index), ForgeKind.All.Select(kind => kind.Label));
    }

    public event Action? OnChange;
    /// <summary>The player has made this.</summary>
    public event Action<ForgeItem>? Forged;

    public WebContent Help { get; }
    public GenericTabBar TabBar { get; }
    public ForgePageIndex Page => _kind.Page;
    public IReadOnlyList<ForgeItem> Items { get; private set; } = [];

    public override void Selected()
    {
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        Refresh();
    }

    public void RequestTab(ForgePageIndex page)
    {
        _kind = ForgeKind.All.FirstOrDefault(kind => kind.Page == page, ForgeKind.All[0]);
        Refresh();
    }

    /// <summary>Where relics lie broken.</summary>
    public Task GoToRift() => _guide.Visit(Destinations.WitchRift, ApplicationFeatures.FORGE);

    public Task ShowDetails(ForgeItem item) => _details.OpenItemWindowAsync(new RewardItem { Name = item.Id, Amount = item.Owned }, CreatureWindowLocation.FORGE);

    /// <summary>Tells how many pieces it takes. When there are enough, the player may have it made.</summary>
    public async Task<Result> Open(ForgeItem item)
    {
        var kind = _kind;
        var agreed = await _windows.Ask(new ForgeShardConversionWindow(_windows, _toasts, item, kind.Description));
        _notifications.ClearNotification<InGameNotificationDetails>(news => ForgeKind.ItemOf(news) == item.Id);
        Refresh();
        if (!agreed) return Result.Ok;
        Result conversion = await _convert.SendAsync(new() { ShardId = item.Id });
        if (!conversion.Success) return conversion;
        Forged?.Invoke(item);
        _toasts.Show(new Toast { Description = kind.Finished });
        return conversion;
    }

    void Refresh()
    {
        Items = _items.Read(_kind);
        foreach (var (button, kind) in TabBar.Buttons.Zip(ForgeKind.All))
            button.Notification = _gamestate.NotificationCollection.Has(kind.News);
        TabBar.SelectTab((int)Page);
        OnChange?.Invoke();
    }
}
