using Thornvale.Client.Contracts.Profile;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Settings;
using Thornvale.Social.Profile;

namespace Thornvale.Social.Tests;

/// <summary>A player looks after his own profile, with the real server.</summary>
public sealed class ProfileTests : IDisposable
{
    RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    Gamestate State => _game.App.Get<Gamestate>();
    PlayerProfileInfoPanel Info => _game.App.Get<PlayerProfileInfoPanel>();

    void Open()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenPlayerProfile(new PlayerProfilePanelParameters { HighlightChangeNick = true }));
        _game.Until(() => _game.Texts().Contains("Me") && !_game.App.Get<NavigationManager>().InTransition);
        _game.Run(1);
    }

    [Fact]
    public void A_picked_portrait_outlasts_news_and_is_kept_only_when_saved()
    {
        Open();
        var before = State.Commander.AvatarId;
        Assert.Equal(State.HeroCollection.AllItems.DistinctBy(hero => hero.AppearanceId).Count(), Info.Avatars.Count);
        Pick();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().HardwareGoBack());
        _game.Until(() => !Info.SelectAvatarMode);
        Assert.Equal((before, before, ApplicationFeatures.PLAYER_PROFILE),
            (State.Commander.AvatarId, Info.SelectedAvatarId, _game.App.Get<NavigationManager>().CurrentElementName));

        var picked = Pick();
        var answered = false;
        _game.Do(() => _game.App.Get<GetGamestateMessage>().Send(_ => answered = true));
        _game.Until(() => answered);
        _game.Run(1);
        _game.Click("Put it up");
        _game.Until(() => !Info.SelectAvatarMode);
        Assert.Equal(picked, State.Commander.AvatarId);
        _game.Until(() => _game.Texts().Contains("Back"));

        int Pick()
        {
            _game.Do(Info.OpenSelectAvatarGroup);
            _game.Do(() => Info.AvatarButtonClicked(2));
            _game.Run(1);
            return Info.SelectedAvatarId;
        }
    }

    [Fact]
    public void A_refused_name_stays_in_its_window_and_a_good_one_is_carved()
    {
        Open();
        Assert.True(Info.HighlightChangeNick);
        _game.Do(() => Info.OpenNickInput().Forget());
        _game.Until(() => _game.Windows.TopModel is InputFieldWindow);
        var window = (InputFieldWindow)_game.Windows.TopModel!;
        _game.Game.Loop.Run(async () => Assert.False((await _game.App.Get<CommanderService>().ChangeName("ab")).Success));
        window.InputString = "Arden";
        _game.Do(() => window.Confirm().Forget());
        _game.Until(() => _game.Texts().Contains("Arden"));
        _game.Until(() => !Info.HighlightChangeNick);
        Assert.Equal("Arden", State.Commander.Nick);
    }

    [Fact]
    public void A_setting_is_kept_and_a_language_only_when_its_texts_have_come()
    {
        Open();
        var (settings, panel) = (_game.App.Get<SettingsManager>(), _game.App.Get<GameSettingsPanel>());
        _game.Click("Settings");
        _game.Until(() => _game.Texts().Contains("Music"));
        _game.Do(() => panel.Switch(SettingsManager.MUSIC_KEY, false));
        Assert.False(settings.MusicEnabled);

        _game.Game.Loop.Run(async () => Assert.False((await panel.ApplyNewLanguage("xx")).Success));
        Assert.Equal("en", settings.GetString(SettingsManager.LANGUAGE, ""));
        _game.Game.Loop.Run(async () => Assert.True((await panel.ApplyNewLanguage("de")).Success));
        Assert.Equal(("de", "de", $"Neuling {State.HeroId}"), (settings.GetString(SettingsManager.LANGUAGE, ""), panel.Language, State.Commander.Nick));
    }

    [Fact]
    public void Developers_find_their_login_in_a_tab_of_its_own()
    {
        Open();
        Assert.DoesNotContain("Login", _game.Texts());
        _game.Dispose();
        _game = new(online: true, developer: new(true));
        Open();
        _game.Click("Login");
        _game.Until(() => _game.Texts().Contains($"Current user: {State.HeroId}"));
        Assert.Equal(PlayerProfileTab.INFO, _game.App.Get<PlayerProfilePanel>().Content.Tab);
    }
}
