using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Tells what a boost of the whole account gives, and how long it still works. One that ends meanwhile is offered again.</summary>
public sealed class AccountBoostWindow(WindowStack windowStack, Gamestate gamestate, IServerClock clock, LocalizationManager texts, ActiveFeaturesService switches,
    NavigationManager navigation)
{
    /// <param name="type">The boost's item, such as "vip".</param>
    /// <param name="isSold">Whether the shop has it now.</param>
    /// <returns>Whether the player wants to see it in the shop, which the caller opens.</returns>
    public async Task<bool> Open(string type, CommanderBoost? boost, bool isSold = false)
    {
        string name = type.ToLowerInvariant();
        bool canBuy = isSold && switches.IsFeatureActive(Features.SUBSCRIPTIONS) && navigation.Exists(ApplicationFeatures.SHOP);
        var toShop = new ButtonConfig { Label = "windows.account_boost.button", Appearance = ButtonConfig.AppearanceType.PURCHASE, Visible = canBuy && !IsActive() };
        var window = new GenericContentWindow(windowStack)
        {
            Title = "windows.account_boost.title",
            Content = Describe(),
            Timer = Left() > 0 ? TellTime : null,
            Option2 = toShop,
        };
        bool wasActive = IsActive();
        using var end = clock.Subscribe(_ =>
        {
            if (wasActive != IsActive()) (wasActive, window.Content, toShop.Visible) = (IsActive(), Describe(), canBuy && !IsActive());
        });
        return await windowStack.Ask(window) == ConfirmWindow2.ActionType.OPTION_2;

        string TellTime() =>
            Left() > 0 ? texts.GetText("windows.account_boost.time", texts.FormatAsTimer((int)Left(), 3)) : texts.GetText("windows.account_boost.over");

        long Left() => (boost?.Time ?? 0) - clock.CurrentServerTime;
        bool IsActive() => boost is { Active: true, Perpetual: true } || Left() > 0;

        DetailCard Describe()
        {
            var state = IsActive() ? "active.description" : IsFirst() ? "inactive.description_first" : "inactive.description";
            return new(LocalizationHelper.GameItemName(name))
            {
                Look = new($"boost_{name}", CreatureRarity.LEGENDARY),
                Description = texts.GetText($"game_item.{name}.{state}",
                    texts.FormatAsNumber(boost?.XpBonusPercent ?? 0), texts.FormatAsNumber(boost?.SoftCurrencyBonusPercent ?? 0)),
            };
        }

        // Only a subscription begins with days that cost nothing.
        bool IsFirst() => name == "vip" && canBuy && !switches.IsFeatureActive(Features.PRIME_BOOST)
            && gamestate.Subscriptions.AllItems.All(subscription => subscription.Status == SubscriptionStatus.UNDEFINED);
    }
}
