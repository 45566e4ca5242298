using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

[GallerySamples]
static class WindowSamples
{
    public static ErrorPanel ErrorPanel() => new(new ErrorData("INTERNAL_ERROR", "window.error.unknown", 500), callback: null);

    public static BlockerWindow BlockerWindow() => new();

    public static InformationWindow InformationWindow(WindowStack windows) =>
        new(windows) { TitleIds = "window.error.title", DescriptionIds = "window.error.unknown", Type = Windows.InformationWindow.WindowType.FAILURE };

    public static DetailedMessage Letter(WindowStack windows, ToastMessageCreator toasts, GameConfig config) => new(windows, toasts)
    {
        Title = "offer.letter_welcome.title", Graphic = FeatureAvailabilityWindowHelper.Picture("nest"), CreatedTimestamp = 1_790_000_000, RewardTitle = "offer.letter_welcome.reward_title",
        Rewards = [.. GallerySamples.Items(config).Take(5)],
        Message = "offer.letter_welcome.message",
        SendGift = () => { },
    };

    public static InputFieldWindow NickWindow(WindowStack windows, ToastManager2 toasts) => new(windows, toasts, "Arden")
    {
        HeaderIds = "enter_nickname.nickname.header", DescriptionIds = "enter_nickname.nickname.label", DescriptionIdsParams = ["3"], MinCharactersLimit = 3,
        MaxCharactersLimit = 12,
    };

    public static ChangeLanguageWindow ChangeLanguageWindow(WindowStack windows, LocalizationManager texts) => new(windows) { SelectedLanguage = texts.CurrentLanguage };

    public static ConfirmWindow2 ConfirmWindow(WindowStack windows) =>
        ConfirmWindow2.Create(windows, "less_resource_window.title", "less_resource_window.description",
            ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), ButtonConfigHelper.Default("global.buttons.go_to_shop"));

    public static FeatureAvailabilityWindow ClosedFeature(WindowStack windows) => FeatureAvailabilityWindowHelper.CreateDragonsLockedWindow(windows);
    public static FeatureAvailabilityWindow OpenFeature(WindowStack windows) => FeatureAvailabilityWindowHelper.CreateMarketUnlockedWindow(windows);

    public static StarsChallengeInfoWindow Stars(WindowStack windows) =>
        StarsChallengeInfoWindow.ForBattle(windows, new() { StarTime2 = 180, StarTime3 = 105 });

    public static MissingElementWindow Missing(WindowStack windows) => new(windows, "less_resource_window.title", "less_resource_window.description",
    [
        new("global.buttons.go_to_shop", "item_gold_icon", () => { }), new("library.title", FeatureAvailabilityWindowHelper.Picture("library"), () => { }),
    ]);

    public static MissingElementWindow MissingHero(WindowStack windows, GameConfig config) =>
        Missing(windows) with { Hero = new() { CreatureConfigId = config.CreaturesConfig.Creatures[0].CreatureConfigId, Ascension = 3, Level = 20 } };
}
