using System.Diagnostics.CodeAnalysis;
using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>What opens when a player taps a prize or another item: a word, a toast, or the window that fits it.</summary>
public sealed class ItemTooltipHelper(WindowStack windowStack, ToolTipManager2 toolTipManager, ToastManager2 toastManager, Gamestate gamestate, GameConfig config,
    LocalizationManager texts, DetailCards cards, CreatureWindowManager creatureWindows, GearService gearService, EquipmentObtainAnalyticHelper equipmentObtained)
{
    public Task OpenItemWindowAsync(GameItem item, string creatureWindowLocation, bool hintCloseButton = false) =>
        Open(item.Name, item.Status, () => cards.Of(item), creatureWindowLocation, hintCloseButton);

    public Task OpenItemWindowAsync(RewardItem reward, string creatureWindowLocation, bool hintCloseButton = false) =>
        Open(reward.Name, reward.Status, () => cards.Of(reward), creatureWindowLocation, hintCloseButton);

    async Task Open(string name, RewardStatus status, Func<DetailCard> card, string location, bool hintCloseButton)
    {
        if (status == RewardStatus.SOLD) return;
        if (status == RewardStatus.LOST)
        {
            toastManager.Show(new Toast { Description = "global.lost_prize_info.toast" });
            return;
        }
        var category = config.GameItemsConfig.GetCategory(name);
        if (category == GameItemCategory.SOFT_CURRENCY || category == GameItemCategory.PREMIUM_CURRENCY && name != "titan_key")
        {
            toolTipManager.Show(new ToolTip2(LocalizationHelper.GameItemName(name)));
            return;
        }
        toolTipManager.Hide();
        await (category switch
        {
            GameItemCategory.DRAGON => creatureWindows.OpenDragonDetailsWindow(name),
            GameItemCategory.HERO => creatureWindows.OpenBasicHeroWindow(name, location),
            _ => windowStack.Ask(Window(name, card(), hintCloseButton)),
        });
    }

    /// <summary>Gear that the player has just won, and still has.</summary>
    public bool IsSellableGear(RewardItem reward, [NotNullWhen(true)] out Gear? gear)
    {
        gear = reward is GearRewardItem { Status: RewardStatus.ACQUIRED } won ? gamestate.GearCollection.GetItem(won.LinkedGearId) : null;
        return gear != null;
    }

    /// <summary>Lets the player keep it or sell it, unless a hero wears it by now.</summary>
    /// <returns>Whether it was sold; then the reward says so, too.</returns>
    public async Task<bool> OpenSellableGearWindowAsync(GearRewardItem reward)
    {
        if (!IsSellableGear(reward, out var gear)) return false;
        var price = gear.UsedBy == Gear.FREE ? gearService.GetSellPrice(gear) : null;
        var window = new GenericContentWindow(windowStack)
        {
            Title = "tooltip.gear.label",
            Content = cards.Of(gear),
            Option1 = ButtonConfigHelper.Default("gear.tooltip.save_button"),
            Option2 = price is { } coins ? ButtonConfigHelper.Buy(coins, "gear.tooltip.sell_button") : null,
        };
        if (await windowStack.Ask(window) != ConfirmWindow2.ActionType.OPTION_2) return false;
        var sale = await gearService.GearSell([gear.Id]);
        if (sale.Success) reward.Status = RewardStatus.SOLD;
        else await WindowsHelper.PushErrorWindow(windowStack, sale.Error);
        return sale.Success;
    }

    /// <summary>Tells about a prize that the player has received. He can sell gear there.</summary>
    /// <param name="source">Where it comes from, for the statistics of the game.</param>
    /// <returns>Whether he has.</returns>
    public async Task<bool> TellAbout(RewardItem prize, string creatureWindowLocation, string source)
    {
        if (prize is not GearRewardItem gear || !IsSellableGear(prize, out _))
        {
            await OpenItemWindowAsync(prize, creatureWindowLocation);
            return false;
        }
        var isSold = await OpenSellableGearWindowAsync(gear);
        if (isSold) equipmentObtained.Send(gear, source);
        return isSold;
    }

    GenericContentWindow Window(string name, DetailCard card, bool hintCloseButton) => new(windowStack)
    {
        // War machines are no items of any kind.
        Title = config.GuildWarSiegeBoostersConfig.ContainsKey(name) ? "teamselection.siege_booster_details"
            : LocalizationHelper.GenericTooltipLabel(texts, config.GameItemsConfig.GetType(name)),
        Content = card,
        HintCloseButton = hintCloseButton,
    };
}
