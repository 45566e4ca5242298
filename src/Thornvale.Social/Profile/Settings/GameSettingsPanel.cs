using System.Globalization;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Settings;

namespace Thornvale.Social.Profile;

/// <summary>The player's switches, and the language of the game.</summary>
public sealed class GameSettingsPanel(SettingsManager settings, SoundsManager sounds, LocalizationManager texts, TranslationsService translations,
    AssetBundleLifeCycle pages, YadService yad, WindowStack windowStack, AnalyticsManager analytics, ActiveFeaturesService features,
    Func<BlockedChatUsersWindow> createBlockedUsers, ProcessingPanelHelper processing)
    : SelectableModelBase, IProfileTab, IChanges
{
    public event Action? OnChange;

    public PlayerProfileTab Tab => PlayerProfileTab.SETTINGS;

    public IReadOnlyList<GameSetting> Settings =>
    [
        new(SettingsManager.SOUNDS_KEY, settings.SoundsEnabled), new(SettingsManager.MUSIC_KEY, settings.MusicEnabled),
        new(SettingsManager.GLOBAL_CHAT, settings.GlobalChatEnabled), new(SettingsManager.BATTLE_CHAT, settings.BattleChatEnabled),
        new(SettingsManager.HINTS_KEY, settings.HintsEnabled), new(SettingsManager.CHEVRONS_KEY, settings.ChevronsEnabled),
    ];

    public string Language => texts.CurrentLanguage;
    public bool CanChangeLanguage => texts.SpokenLanguages.Count > 1;

    public bool CanBlockUsers => features.IsFeatureActive(Features.BLOCK_CHAT_USER);

    public Task ShowBlockedUsers()
    {
        analytics.Send(analytics.SettingsEvents.SettingUseEvent("ignore_list", ""));
        return windowStack.Push(createBlockedUsers());
    }

    public void Switch(string key, bool on)
    {
        settings.SetPreference(key, on);
        if (key == SettingsManager.MUSIC_KEY) sounds.MusicSettingChanged(on);
        if (key == SettingsManager.BATTLE_CHAT) yad.ReportAction("open_main_chat").Forget();
        analytics.Send(analytics.SettingsEvents.SettingUseEvent(key, on));
        OnChange?.Invoke();
    }

    public async Task<Result> ChooseLanguage()
    {
        var window = new ChangeLanguageWindow(windowStack) { SelectedLanguage = Language };
        if (await windowStack.Ask(window) != ChangeLanguageWindow.ActionType.CONFIRM) return Result.Ok;
        analytics.Send(analytics.SettingsEvents.SettingUseEvent(SettingsManager.LANGUAGE, CultureInfo.GetCultureInfo(window.SelectedLanguage).DisplayName));
        return await ApplyNewLanguage(window.SelectedLanguage);
    }

    /// <summary>A language is kept when its texts have come.</summary>
    public async Task<Result> ApplyNewLanguage(string language)
    {
        var changed = await processing.During(async () =>
        {
            var found = await translations.GetTranslations(language);
            if (found.Success) await pages.FindAddresses();
            return found;
        });
        if (!changed.Success) return changed;
        settings.SetPreference(SettingsManager.LANGUAGE, language);
        OnChange?.Invoke();
        return changed;
    }
}
