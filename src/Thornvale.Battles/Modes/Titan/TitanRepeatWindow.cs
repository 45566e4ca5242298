using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Ui.Teams;
using Thornvale.Core.Rules.Guilds;
using static Thornvale.Client.Analytics.GuildEvents.Action;
using static Thornvale.Client.Analytics.GuildEvents.Parameters;

namespace Thornvale.Battles.Modes.Titan;

/// <summary>What it costs to have the best fight counted again.</summary>
/// <param name="repeat">Does it, and leads the player on.</param>
public sealed class TitanRepeatWindow(WindowStack windowStack, NotEnoughResources resources, ApplicationNavigation navigation, BattleInput input,
    TitanRepeats repeats, GuildTitanDuplicationDetails offer, Func<Task<Result>> repeat) : IQuestion<bool>
{
    /// <param name="Label">The key of what is paid for.</param>
    /// <param name="Explain">For what does not speak for itself.</param>
    public sealed record Line(string Label, DuplicateTitanCost Cost, bool IsFree = false, Func<Task>? Explain = null);

    public GuildTitanDuplicationDetails Offer => offer;
    public Price Price => new(offer.Price, offer.TotalDuplicateCost.ItemName);

    public IEnumerable<Line> Lines
    {
        get
        {
            yield return new("teamselection.duplicate_outcome_window.label_use_cost", offer.BaseDuplicateCost, offer.IsFree);
            yield return new(LocalizationHelper.GameItemName(offer.KeyCost.ItemName), offer.KeyCost);
            foreach (var cost in offer.BoostersCosts.Prepend(offer.RegenerationCost).Where(cost => cost.Needed > 0))
                yield return new(LocalizationHelper.GameItemName(cost.ItemName), cost);
            if (offer.MissingItems.Count > 0)
                yield return new("teamselection.duplicate_outcome_window.label_missing_resources", offer.NoItemsFeeCost,
                    IsFree: offer.NoItemsFeeCost.Needed == 0, ExplainFee);
        }
    }

    Task ExplainFee() => Report(TITAN_SWIPE_INFO, CLOSE, Ask(new(windowStack)
    {
        Title = "teamselection.missing_resources_information_window.title",
        Message = offer.NoItemsFeeCost.Needed > 0
            ? "teamselection.missing_resources_information_window.description" : "teamselection.missing_resources_information_window.free",
        MessageParameters = [$"{offer.NoItemsFeeCost.Needed}"], Option1 = ButtonConfigHelper.Ok("window.button.ok"),
    }));

    /// <summary>Keys can't be bought, so they are counted first.</summary>
    public async Task<Result> Repeat()
    {
        if (!offer.KeyCost.Fulfilled) input.Warn("guild.windows.missing_keys_label");
        else if (!resources.CanPay(Price)) await OfferShop();
        else if (offer.Price == 0 || await Confirm()) return await repeat();
        return Result.Ok;
    }

    Task<bool> Confirm() => Report(TITAN_SWIPE_COST_CONFIRMATION, DUPLICATE, Ask(ConfirmWindow2.Create(windowStack,
        "teamselection.duplicate_confirm.title", "teamselection.duplicate_confirm.text",
        ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), ButtonConfigHelper.Buy(Price, "teamselection.button_duplicate"))));

    async Task OfferShop()
    {
        if (!await Report(TITAN_SWIPE_MISSING_RESOURCES, GO_TO_SHOP, resources.Ask(Price, "GuildTitanMissingResourcesWindow"))) return;
        repeats.Report(offer, TITAN_SWIPE, CLOSE);
        await windowStack.Clear();
        navigation.OpenShop(ShopSceneParameters.Mode.HARD_CURRENCY);
    }

    async Task<bool> Ask(ConfirmWindow2 question) => await windowStack.Ask(question) == ConfirmWindow2.ActionType.OPTION_2;

    /// <param name="consent">What it is called when the player agrees.</param>
    async Task<bool> Report(string window, string consent, Task<bool> answer)
    {
        repeats.Report(offer, window, VIEW);
        var agrees = await answer;
        repeats.Report(offer, window, agrees ? consent : CLOSE);
        return agrees;
    }

    public void Close()
    {
        repeats.Report(offer, TITAN_SWIPE, CANCEL);
        windowStack.Pop().Forget();
    }
}
