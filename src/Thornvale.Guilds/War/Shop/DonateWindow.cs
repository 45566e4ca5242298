using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Guilds.War;

/// <summary>The player gives coins of his own to the guild. An offer may help him to some.</summary>
public sealed class DonateWindow(GuildsService guilds, GuildWarService war, Gamestate gamestate, ShopWindowHelper shop,
    WindowStack windowStack, ToastManager2 toasts, SignalBus signals, AnalyticsManager analytics, LocalizationManager texts)
    : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    public int OwnCoins => gamestate.GameItems.GetAmount(GuildWarBankTab.OwnCoin);
    public ValueSelector CoinToDonate { get; } = new(0, gamestate.GameItems.GetAmount(GuildWarBankTab.OwnCoin));

    /// <summary>Of several the latest.</summary>
    public CrmPromotion? Offer => gamestate.ActiveCrmPromotions.FindLast(promotion =>
        promotion.Content is CrmContentSpecialOfferMessage offer && offer.Package.Tags.Contains(ShopItemTags.SHOW_ON_DONATION) && shop.CanShow(promotion));

    public override void Selected()
    {
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        Refresh();
    }

    void Refresh()
    {
        if (CoinToDonate.MaxValue != OwnCoins) CoinToDonate.SetNewMaxValue(OwnCoins, CoinToDonate.CurrentValue);
        OnChange?.Invoke();
    }

    public Task ShowOffer() => Offer is { } offer ? shop.Show(offer, ShopEvents.ShopBuySource.Main) : Task.CompletedTask;

    public async Task<Result> Exchange()
    {
        var amount = CoinToDonate.CurrentValue;
        if (amount < 1)
        {
            toasts.Show(new Toast { Description = "guild_war.donate.not_enough_coins" });
            return Result.Ok;
        }
        var answer = await windowStack.Ask(new ConfirmWindow2(windowStack)
        {
            Title = "guild_war.donation.window_title",
            Message = "guild_war.donation_confirm.exchange_description", MessageParameters = [texts.FormatAsNumber(amount)],
            Option1 = ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), Option2 = ButtonConfigHelper.Default("guild_war.donation.exchange"),
        });
        if (answer != ConfirmWindow2.ActionType.OPTION_2) return Result.Ok;
        var given = await guilds.DonateGuildCoins(amount);
        if (!given.Success) return given;
        analytics.Send(analytics.GuildWarEvents.CurrencyDeposit(war.CurrentWarId, amount, war.CurrentPhase));
        toasts.Show(new Toast { Description = "guild_war.donation_succes.toast" });
        await windowStack.Close(this);
        return given;
    }

    public Task Close() => windowStack.Close(this);
}
