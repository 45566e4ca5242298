using Thornvale.Client.App;
using Thornvale.Client.Services.Adverts;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Client.Services.StandIns;

/// <summary>Stands in for an advert network wherever the store is a test, too: a window in place of a film, which the player watches to its end or not.</summary>
public sealed class LocalAdverts : IAdvertPlatform
{
    readonly PurchaseService _store;
    readonly AdvertsApi _server;
    readonly AccountLifeCycle _accounts;
    readonly WindowStack _windows;
    bool _started;

    public LocalAdverts(PurchaseService store, AdvertsApi server, AccountLifeCycle accounts, WindowStack windows)
    {
        (_store, _server, _accounts, _windows) = (store, server, accounts, windows);
        store.Changed += () => AvailabilityChanged?.Invoke(VideoAvailable);
    }

    public event Action<bool>? AvailabilityChanged;
    public bool VideoAvailable => _started && _store.State == StoreState.READY;

    /// <summary>What nobody watches needs no consent.</summary>
    public Task AskForConsent() => Task.CompletedTask;

    public void Start(string userId, bool consent)
    {
        _started = true;
        AvailabilityChanged?.Invoke(VideoAvailable);
    }

    /// <summary>Like a network, it tells the game's server itself what was watched.</summary>
    public async Task<(bool Clicked, bool Rewarded, bool Failed)> Show(string placement, IReadOnlyDictionary<string, string> serverParameters,
        CancellationToken token)
    {
        if (!VideoAvailable) return (false, false, true);
        if (!await _accounts.RenewToken()) // the server would not know who has watched
        {
            await WindowsHelper.PushErrorWindow(_windows, "error.connection");
            return (false, false, true);
        }
        var video = ConfirmWindow2.Create(_windows, "stand_ins.advert.title", "stand_ins.advert.message",
            ButtonConfigHelper.EmptyCancel("stand_ins.advert.stop"), ButtonConfigHelper.Ok("stand_ins.advert.watch"));
        if (await _windows.Ask(video).WaitAsync(token) != ConfirmWindow2.ActionType.OPTION_2) return (false, false, false);
        var known = await _server.SendWatched(serverParameters, token);
        return (false, known, !known);
    }
}
