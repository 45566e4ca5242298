using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

[GallerySamples]
static class WindowSamples
{
    public static ErrorPanel ErrorPanel() => new(new ErrorData("INTERNAL_ERROR", "The server has dropped a stitch.", 500), callback: null);

    public static BlockerWindow BlockerWindow() => new();

    public static InformationWindow InformationWindow(WindowStack windows) =>
        new(windows) { TitleIds = "window.error.title", DescriptionIds = "window.error.unknown", Type = Windows.InformationWindow.WindowType.FAILURE };

    public static DetailedMessage Letter(WindowStack windows, ToastMessageCreator toasts, GameConfig config) => new(windows, toasts)
    {
        Title = "The dragons' post", Graphic = FeatureAvailabilityWindowHelper.Picture("nest"), CreatedTimestamp = 1_790_000_000, RewardTitle = "For your trouble",
        Rewards = [.. GallerySamples.Items(config).Take(5)],
        Message = "Dear commander,\n\nsomebody has left the gate of the tower open again. The dragons send their apologies, and what was left in the pantry.\n\n" +
            "<link=https://thornvale.example/post><color=link>Read more</color></link>",
        SendGift = () => { },
    };

    public static InputFieldWindow NickWindow(WindowStack windows, ToastManager2 toasts) => new(windows, toasts, "Wanderer 1")
    {
        HeaderIds = "enter_nickname.nickname.header", DescriptionIds = "enter_nickname.nickname.label", DescriptionIdsParams = ["3"], MinCharactersLimit = 3,
        MaxCharactersLimit = 12,
    };

    public static ChangeLanguageWindow ChangeLanguageWindow(WindowStack windows) => new(windows) { SelectedLanguage = "en" };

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
