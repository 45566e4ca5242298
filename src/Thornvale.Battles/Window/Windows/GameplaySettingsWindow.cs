using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Settings;

namespace Thornvale.Battles.Window.Windows;

/// <summary>The player's switches during a battle, and the way to give up. One window serves a whole battle: set it up before each showing.</summary>
public sealed class GameplaySettingsWindow(WindowStack windowStack, WebViewHelp help, SettingsManager settings, SoundsManager sounds,
    AnalyticsManager analytics, YadService yad) : IQuestion<bool>
{
    Func<bool>? _quitBattle;
    Action<bool>? _chevronsChanged;
    Action<bool>? _hintsChanged;

    public event Action? OnChange;

    public SettingsManager Settings => settings;
    public bool AllowSurrender { get; private set; }

    public void Setup(bool allowSurrender, Func<bool> quitBattle, Action<bool> chevronsChanged, Action<bool> hintsChanged)
    {
        AllowSurrender = allowSurrender;
        _quitBattle = quitBattle;
        _chevronsChanged = chevronsChanged;
        _hintsChanged = hintsChanged;
        analytics.Send(analytics.SettingsEvents.OpenSettingsEvent());
    }

    public void Cleanup() => (_quitBattle, _chevronsChanged, _hintsChanged) = (null, null, null);

    public void CloseAction()
    {
        windowStack.Pop().Forget();
        Cleanup();
    }

    public void ToggleSoundsAction(bool on) => Set(SettingsManager.SOUNDS_KEY, on);

    public void ToggleMusicAction(bool on)
    {
        Set(SettingsManager.MUSIC_KEY, on);
        sounds.MusicSettingChanged(on);
    }

    public void ChevronsToggleAction(bool on)
    {
        Set(SettingsManager.CHEVRONS_KEY, on);
        _chevronsChanged?.Invoke(on);
    }

    public void HintsToggleAction(bool on)
    {
        Set(SettingsManager.HINTS_KEY, on);
        _hintsChanged?.Invoke(on);
    }

    public void GlobalChatToggleAction(bool on) => Set(SettingsManager.GLOBAL_CHAT, on);

    public void BattleChatToggleAction(bool on)
    {
        Set(SettingsManager.BATTLE_CHAT, on);
        yad.ReportAction("open_main_chat").Forget();
    }

    public void DisplayInstructionsAction()
    {
        help.OpenHelpAsWindow(WebViewHelpContent.HOW_TO_PLAY);
        analytics.Send(analytics.SettingsEvents.SettingUseEvent("how_to_play", SettingsEvents.SettingSwitch.Click));
    }

    public void QuitAction()
    {
        _quitBattle?.Invoke();
        analytics.Send(analytics.SettingsEvents.SettingUseEvent("quit_game", SettingsEvents.SettingSwitch.Click));
    }

    void Set(string key, bool on)
    {
        settings.SetPreference(key, on);
        analytics.Send(analytics.SettingsEvents.SettingUseEvent(key, on));
        OnChange?.Invoke();
    }
}
