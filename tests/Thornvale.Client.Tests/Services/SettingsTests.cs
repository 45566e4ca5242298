using Thornvale.Client.Services.Settings;

namespace Thornvale.Client.Tests.Services;

public class SettingsTests
{
    readonly Game _game = new();
    readonly SignalBus _signals = new();
    readonly SettingsManager _settings;

    public SettingsTests() => _settings = new(new SettingsStore(), _signals, new LoopTime(_game.Loop, new(2030, 1, 1, 23, 59, 50, TimeSpan.Zero)));

    [Fact]
    public void A_first_value_is_no_change()
    {
        var changes = 0;
        _signals.Subscribe<OnLocalSettingsChangedSignal>(() => changes++);
        _settings.SetPreference(SettingsManager.CHAT_TAB, 0);
        Assert.Equal(0, changes);
        _settings.SetPreference(SettingsManager.CHAT_TAB, 2);
        _settings.SetPreference(SettingsManager.CHAT_TAB, 2);
        Assert.Equal(1, changes);
        _settings.SetPreference(SettingsManager.LANGUAGE, "pl");
        Assert.Equal(2, changes);
    }

    [Fact]
    public void What_was_changed_in_another_window_counts_when_the_player_comes_back()
    {
        var file = Path.Combine(Path.GetTempPath(), $"thornvale-{Guid.NewGuid():N}.json");
        var (here, there) = (new SettingsStore(file), new SettingsStore(file));
        var settings = new SettingsManager(here, _signals, TimeProvider.System);
        there.SetBool(SettingsManager.MUSIC_KEY, false);
        here.Refresh(); // as each sign-in does
        _signals.Fire(new OnConnectionStateChangedSignal(OnConnectionStateChangedSignal.StateType.READY));
        Assert.False(settings.MusicEnabled);
        File.Delete(file);
    }

    [Fact]
    public void Another_account_starts_anew_on_the_same_computer()
    {
        _settings.SetPreference(SettingsManager.MUSIC_KEY, false);
        _settings.SetPreference(SettingsManager.LANGUAGE, "pl");
        _settings.SetPreference(SettingsManager.MULTI_BATTLE_SELL_EPIC_GEAR_WITH_STARS, "12");
        _settings.SetPreference(SettingsManager.GUILD_WAR_SPEED_UP, true);
        _signals.Fire(new OnAccountChangedSignal());
        Assert.Equal((true, "pl", "", true), (_settings.MusicEnabled, _settings.GetString(SettingsManager.LANGUAGE, ""),
            _settings.GetString(SettingsManager.MULTI_BATTLE_SELL_EPIC_GEAR_WITH_STARS, ""), _settings.GetBool(SettingsManager.GUILD_WAR_SPEED_UP, false)));
    }

    [Fact]
    public void A_reroll_is_not_asked_about_until_tomorrow()
    {
        Assert.False(_settings.ShouldSkipGearRerollConfirmation());
        _settings.SaveSkipGearRerollConfirmation();
        Assert.True(_settings.ShouldSkipGearRerollConfirmation());
        _game.Loop.Run(() => _game.Loop.Delay(20));
        Assert.False(_settings.ShouldSkipGearRerollConfirmation());
    }
}
