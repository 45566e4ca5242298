using Thornvale.Client.Services.Settings;

namespace Thornvale.Client.Tests.Services;

public class SoundsTests
{
    readonly Game _game = new();
    readonly SettingsManager _settings = new(new SettingsStore(), new(), TimeProvider.System);
    readonly SoundsManager _sounds;

    readonly Clips _clips = new();

    public SoundsTests() => _sounds = new(_clips, _game.Sounds, _settings, _game.Loop, new Lesson());

    /// <summary>Any name is a sound of ten seconds.</summary>
    sealed class Clips : IAssets
    {
        public object? Get(Type type, string name) => new SoundClip(name, new short[8000 * 10], rate: 8000);
        public bool Has(Type type, string name) => name != Missing;
        public string? Missing { get; set; }
        public IEnumerable<string> Names(Type type) => [];
    }

    string Playing() => string.Join(" ", _game.Sounds.Voices.Where(voice => voice.Playing).Select(voice => voice.Clip.Name));

    void Wait(float seconds)
    {
        for (var passed = 0f; passed < seconds; passed += .05f) _game.Loop.Step(.05f);
    }

    /// <summary>Music is decoded on another thread, which takes real time.</summary>
    void Hear(string sounds)
    {
        for (var tries = 0; Playing() != sounds && tries < 10_000; tries++)
        {
            Thread.Sleep(1);
            _game.Loop.Step(0);
        }
        Assert.Equal(sounds, Playing());
    }

    [Theory]
    [InlineData(GameplaySound.Buff, .2f, .3f)]
    [InlineData(GameplaySound.HeroManaLoaded, 0, .1f)]
    public void Bursts_of_one_sound_are_heard_once(GameplaySound sound, float together, float apart)
    {
        Assert.NotNull(_sounds.PlayGameplaySound(sound));
        Wait(together);
        Assert.Null(_sounds.PlayGameplaySound(sound));
        Assert.NotNull(_sounds.PlaySound($"{sound}", pitch: .5f)); // another voice
        Wait(apart - together);
        Assert.NotNull(_sounds.PlayGameplaySound(sound));
    }

    [Fact]
    public void Switches_hold_sounds_back_and_remember_the_music()
    {
        _settings.SetPreference(SettingsManager.SOUNDS_KEY, false);
        _settings.SetPreference(SettingsManager.MUSIC_KEY, false);
        Assert.Null(_sounds.PlayGameplaySound(GameplaySound.PrepareAttackLoop));
        _sounds.PlayMusic(Music.Market);
        Assert.Equal("", Playing());
        _settings.SetPreference(SettingsManager.MUSIC_KEY, true);
        _sounds.MusicSettingChanged(true);
        Hear("MusicMarket");
        _sounds.PlayMusic(Music.CampaignBattle2);
        _sounds.PlayMusic(Music.Market);
        Assert.Equal("MusicMarket", Playing());
    }

    [Fact]
    public void Music_begins_when_it_has_been_downloaded()
    {
        _clips.Missing = "MusicMarket";
        _sounds.PlayMusic(Music.Market);
        Wait(1);
        Assert.Equal("", Playing());
        _clips.Missing = null;
        Hear("MusicMarket");
    }

    [Fact]
    public void Music_begins_when_the_last_piece_has_faded_out()
    {
        _sounds.PlayMusic(Music.Market);
        Hear("MusicMarket");
        _sounds.PlayMusic(Music.Tavern);
        Wait(.5f);
        _sounds.PlayMusic(Music.Menu);
        Assert.Equal("MusicMarket", Playing());
        Wait(.7f);
        Hear("MusicMenu");

        _sounds.PlayMusic(Music.Market);
        _sounds.MusicSettingChanged(false);
        Wait(1.5f);
        Assert.Equal("", Playing());
        _sounds.ResumeMusic();
        Hear("MusicMarket");
    }

    [Fact]
    public void An_ambience_fades_in_and_holds_no_music_back()
    {
        _sounds.PlayAmbient(Ambients.ScrollsPortal, 1.5f);
        Hear("ScrollsPortal");
        _sounds.PlayMusic(Music.Menu);
        Hear("ScrollsPortal MusicMenu");
        Wait(.5f);
        Assert.InRange(_game.Sounds.Voices[0].Volume, .2f, .5f);
        _sounds.StopAmbient();
        Wait(1.2f);
        Assert.Equal("MusicMenu", Playing());
    }

    [Theory]
    [InlineData("ActionButton", "BaseButtonClick")]
    [InlineData("TabBarButton", "TabButtonClick")]
    [InlineData("HeroGridIcon", "BaseButtonClick")]
    [InlineData("CheckBox", "Toggle")]
    public void Buttons_are_heard(string template, string sound)
    {
        using var game = new RunningGame();
        game.App.Get<Templates>().Get(template).Instantiate(game.Root, game.App.Scope).Get<Button>()!.Click();
        Assert.Equal([sound], game.Game.Sounds.Voices.Select(voice => voice.Clip.Name));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_new_level_is_heard_when_it_shows(bool skipped)
    {
        using var game = new RunningGame();
        var level = game.Show<SummaryLevelIncreasePresenter>();
        Tween? count = null;
        game.Do(() => count = level.AnimateLevelCollected(3, 5));
        game.Run(.4);
        Assert.Empty(game.Game.Sounds.Voices);
        if (skipped) game.Do(() => count!.Kill(complete: true));
        else game.Run(.8);
        Assert.Equal(["ArenaLevelUpHero"], game.Game.Sounds.Voices.Select(voice => voice.Clip.Name));
    }

    [Fact]
    public void Only_the_sounds_of_that_scroll_stop()
    {
        _sounds.PlayOpenScrollsSound("scroll_gold");
        _sounds.PlayOpenScrollsSound("scroll_bronze");
        _sounds.PlayOpen10ScrollsSound();
        _sounds.StopOpenScrollsSfx("scroll_gold");
        Wait(1);
        Assert.Equal("ScrollRegular", Playing());
    }
}
