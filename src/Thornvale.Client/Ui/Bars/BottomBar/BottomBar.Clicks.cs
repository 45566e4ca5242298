using Thornvale.Client.Contracts.Dragons;
using Thornvale.Client.Contracts.Quests;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Client.Ui.Bars;

public sealed partial class BottomBar
{
    static readonly Dictionary<Button, LobbyClick> Clicks = new()
    {
        [Button.BACK] = LobbyClick.Back,
        [Button.SHOP] = LobbyClick.Shop,
        [Button.MISSIONS] = LobbyClick.DailyMission,
        [Button.ALTAR] = LobbyClick.Scrolls,
        [Button.ALTAR_BOOST] = LobbyClick.Scrolls,
        [Button.LOBBY] = LobbyClick.Lobby,
        [Button.HEROES] = LobbyClick.Heroes,
        [Button.GUILD] = LobbyClick.Guild,
        [Button.DRAGONS_TAVERN] = LobbyClick.DragonsTavern,
    };

    /// <summary>Replaces what the next click on the button of a lesson does.</summary>
    Action? _buttonTutorialOverrideAction;

    public event Action? OnTutorialStageChange;

    /// <summary>On the map itself, the player wants to see the region that unlocks a feature.</summary>
    public event Action<string>? OnLockedFeatureClickAction;

    /// <summary>A lesson points at <see cref="TutorialButton"/>.</summary>
    public bool TutorialMode { get; private set; }
    public Button TutorialButton { get; private set; }

    public void SetTutorialMode(bool enabled, Button button, Action? buttonOverrideAction = null)
    {
        if (enabled == TutorialMode && button == TutorialButton) return;
        (TutorialMode, TutorialButton, _buttonTutorialOverrideAction) = (enabled, button, buttonOverrideAction);
        OnTutorialStageChange?.Invoke();
    }

    /// <summary>Points at the first of the buttons that is there.</summary>
    public void SetTutorialMode(bool enabled, Button[] buttons, Action? buttonOverrideAction = null)
    {
        var shown = _buttons.FirstOrDefault(entry => entry.Value.Visible && buttons.Contains(entry.Key)).Key;
        if (shown == Button.NONE && buttons.Length > 0) log.Warn("No tutorial button is visible.");
        SetTutorialMode(enabled, shown, buttonOverrideAction);
    }

    public async Task ButtonClicked(Button button)
    {
        analytics.Send(analytics.GamePreparationEvents.LobbyClickEvent(Clicks[button],
            button == Button.BACK ? backButtonManager.GetActiveFeature() ?? "" : Source));
        if (TutorialMode && button == TutorialButton && _buttonTutorialOverrideAction is { } instead)
        {
            _buttonTutorialOverrideAction = null;
            instead();
            return;
        }
        if (!_buttons[button].Unlocked && IsReached(UnlockedBy[button].Content))
        {
            toasts.Show(new Toast { Description = "window.coming_soon.label" });
            return;
        }
        switch (button)
        {
            case Button.BACK: applicationNavigation.GoBack(); break;
            case Button.SHOP: applicationNavigation.OpenShop(ShopSceneParameters.Mode.DEFAULT); break;
            case Button.ALTAR or Button.ALTAR_BOOST: applicationNavigation.OpenAltar(); break;
            case Button.LOBBY: applicationNavigation.OpenLobby(); break;
            case Button.HEROES: applicationNavigation.OpenHeroes(); break;
            case Button.MISSIONS:
                if (await IsOpen(button, ContentType.MISSIONS_FEATURE, FeatureAvailabilityWindowHelper.CreateMissionsLockedWindow, "silverhorn")) applicationNavigation.OpenMissions(new MissionsParameters());
                break;
            case Button.GUILD:
                if (await IsOpen(button, ContentType.GUILDS_FEATURE, FeatureAvailabilityWindowHelper.CreateGuildLockedWindow, "sands_of_audun") && GuildSynchronized) applicationNavigation.OpenGuild();
                break;
            case Button.DRAGONS_TAVERN:
                if (await IsOpen(button, ContentType.TAVERN, FeatureAvailabilityWindowHelper.CreateTavernLockedWindow, "silverhorn"))
                    applicationNavigation.TryOpenFeature(ApplicationFeatures.DRAGONS, new DragonsFeatureParameters { OpenTab = DragonsFeatureParameters.Tab.TAVERN });
                break;
        }
    }

    /// <summary>Tells what a locked feature is about, and offers to go where it is unlocked.</summary>
    async Task<bool> IsOpen(Button button, ContentType content, Func<WindowStack, FeatureAvailabilityWindow> createWindow, string region)
    {
        if (_buttons[button].Unlocked) return true;
        Report(ContentWindowAction.VIEW);
        var go = await windowStack.PushForResult<ConfirmWindow2.ActionType>(createWindow(windowStack)) == ConfirmWindow2.ActionType.OPTION_2;
        Report(go ? ContentWindowAction.GO : ContentWindowAction.CLOSE);
        if (!go) return false;
        if (navigationManager.CurrentElementName == ApplicationFeatures.REGION_MAP) OnLockedFeatureClickAction?.Invoke(region);
        else await applicationNavigation.OpenRegionMapAsync(BattleType.HEX_MAP, region);
        return false;

        void Report(ContentWindowAction action) => analytics.Send(analytics.GamePreparationEvents.LockedContentEvent(content, action, "BottomBar", Source));
    }
}
