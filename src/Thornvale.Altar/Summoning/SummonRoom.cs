using Thornvale.Client.Services.Heroes;

namespace Thornvale.Altar.Summoning;

/// <summary>Looks for places before heroes are called: among the others, or else in the inbox.</summary>
public sealed class SummonRoom(HeroCollectionService heroes, HeroPlaces places, Gamestate gamestate, WindowStack windowStack,
    NotEnoughSpaceHelper space, LocalizationManager texts, ApplicationNavigation navigation)
{
    int InboxLeft => Math.Max(0, gamestate.InboxRewardsCollection.Capacity - gamestate.InboxRewardsCollection.Keys.Length);

    /// <returns>Whether they may come. Who has no place at all is led to his heroes, if he wants.</returns>
    public async Task<bool> Check(int newHeroes)
    {
        if (heroes.HasCapacity(0, newHeroes)) return true;
        var free = heroes.GetCapacityLeft(0);
        if (free + InboxLeft < newHeroes)
        {
            var wanted = await Ask("altar.not_enough_space.header", texts.GetText("altar.not_enough_space.description"),
                ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), "altar.not_enough_space.open_collection.button");
            if (wanted == ConfirmWindow2.ActionType.OPTION_2) navigation.OpenHeroes();
            return false;
        }
        var properties = gamestate.GameProperties;
        if (properties.DontShowInformationAboutSendingHeroesToInbox) return true;
        var canExpand = heroes.CanExpandStorage(0);
        var answer = await Ask("altar.not_enough_space_collection.header",
            free > 0
                ? texts.GetText("altar.not_enough_space_collection.some", texts.FormatAsRawNumber(free))
                : texts.GetText("altar.not_enough_space_collection.description1"),
            canExpand ? ButtonConfigHelper.Default("heroes.expand_collection.title") : ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"),
            newHeroes > 1 ? "scroll_screen.buttons.summon_multiple" : "scroll_screen.buttons.summon",
            dontAskAgain => properties.DontShowInformationAboutSendingHeroesToInbox = dontAskAgain);
        if (answer != ConfirmWindow2.ActionType.OPTION_1 || !canExpand) return answer == ConfirmWindow2.ActionType.OPTION_2;
        var before = heroes.GetCapacity(0);
        var expansion = await places.Expand(0);
        if (!expansion.Success) await WindowsHelper.PushErrorWindow(windowStack, expansion.Error);
        return heroes.GetCapacity(0) > before && await Check(newHeroes); // who has bought none has changed his mind
    }

    async Task<ConfirmWindow2.ActionType> Ask(string title, string message, ButtonConfig other, string ok, Action<bool>? remember = null)
    {
        var window = new GenericContentWindow(windowStack)
        {
            Title = title,
            Content = space.Full("altar.heroes", "feature_heroes", heroes.GetCreaturesCount(0), heroes.GetCapacity(0), message),
            CheckLabel = remember == null ? "" : "altar.dont_ask_again",
            Option1 = other, Option2 = ButtonConfigHelper.Default(ok),
        };
        var answer = await windowStack.Ask(window);
        remember?.Invoke(window.Checked);
        return answer;
    }
}
