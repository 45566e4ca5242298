using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Arena;

namespace Thornvale.Arena.Crystalium;

/// <summary>An orb takes back all crystals of its colour, and the player has what they have cost.</summary>
public sealed class PvpCrystaliumRespecHeader(CrystaliumService crystalium, Gamestate gamestate, WindowStack windowStack,
    NotEnoughResources resources, ItemLooks looks, ToastManager2 toasts, LocalizationManager texts, AnalyticsManager analytics,
    ApplicationNavigation navigation)
{
    /// <summary>How many orbs of the colour the player has.</summary>
    public int GetAvailable(TileColor color) => gamestate.GameItems.GetAmount(crystalium.GetRespecCost(color).CurrencyItem);
    public bool IsActive(TileColor color) => crystalium.CanRespecColor(color);

    public async Task<Result> RespecColor(TileColor color)
    {
        var price = crystalium.GetRespecCost(color);
        if (!resources.CanPay(price))
        {
            await OfferOrbs();
            return Result.Ok;
        }
        var refund = new RewardItem { Name = crystalium.GetLevelUpCostForLevel(0).CurrencyItem, Amount = crystalium.GetRespecColorRefund(color) };
        var question = new GenericContentWindow(windowStack)
        {
            Title = "crystalium.respec.title",
            Content = new DetailCard(LocalizationHelper.GameItemName(refund.Name))
            {
                Look = looks.Of(refund.Name) with { Amount = texts.FormatAsNumber(refund.Amount, withSign: true) },
                Description = texts.GetText($"crystalium.respec.{color.ToString().ToLowerInvariant()}"),
            },
            Option1 = ButtonConfigHelper.EmptyCancel("crystalium.button.cancel"),
            Option2 = ButtonConfigHelper.Buy(price, "crystalium.button.respec"),
        };
        if (await windowStack.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return Result.Ok;
        var done = await crystalium.RespecColor(color);
        if (!done.Success) return done;
        toasts.Show(new Toast { Description = "crystalium.toast.respec", DescriptionParameters = [texts.FormatAsNumber(refund.Amount)], Items = [refund] });
        analytics.Send(analytics.PvpEvents.ResetCrystalium(color));
        return done;
    }

    async Task OfferOrbs()
    {
        var question = ConfirmWindow2.Create(windowStack, "crystalium.no_orbs.title", "crystalium.no_orbs.message",
            ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"),
            new() { Label = "crystalium.button.shop", Appearance = ButtonConfig.AppearanceType.PURCHASE });
        if (await windowStack.Ask(question) == ConfirmWindow2.ActionType.OPTION_2) navigation.OpenShop(ShopSceneParameters.Mode.ORBS);
    }
}
