using Thornvale.Client.Contracts.Shop;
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

    /// <summary>A lesson points at <see cref="TutorialButton"/>.</summary>
    public bool TutorialMode { get; private set; }
    public Button TutorialButton { get; private set; }

    /// <summary>A lesson points elsewhere, and yet lets the player go.</summary>
    public bool IsBackLit { get; private set; }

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

    public void LightBack(bool on)
    {
        IsBackLit = on;
        OnTutorialStageChange?.Invoke();
    }

    public Task ButtonClicked(Button button)
    {
        analytics.Send(analytics.GamePreparationEvents.LobbyClickEvent(Clicks[button],
            button == Button.BACK ? backButtonManager.GetActiveFeature() ?? "" : Source));
        if (TutorialMode && button == TutorialButton && _buttonTutorialOverrideAction is { } instead)
        {
            _buttonTutorialOverrideAction = null;
            instead();
            return Task.CompletedTask;
        }
        var open = _buttons[button].Unlocked;
        switch (button)
        {
            case Button.BACK: applicationNavigation.GoBack(); break;
            case Button.SHOP when open: applicationNavigation.OpenShop(ShopSceneParameters.Mode.DEFAULT); break;
            case Button.ALTAR or Button.ALTAR_BOOST: applicationNavigation.OpenAltar(); break;
            case Button.LOBBY: applicationNavigation.OpenLobby(); break;
            case Button.HEROES: applicationNavigation.OpenHeroes(); break;
            case Button.GUILD when open && !GuildSynchronized: break;
            default: return guide.Visit(Ways[button], open, Source, ClickSource.BOTTOM_BAR);
        }
        return Task.CompletedTask;
    }
}
