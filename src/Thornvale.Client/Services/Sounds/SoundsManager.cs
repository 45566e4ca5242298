using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Settings;

namespace Thornvale.Client.Services.Sounds;

/// <summary>Every sound of the game, by the player's two switches for effects and music.</summary>
/// <param name="onboarding">While a tutorial runs, the menu keeps its music.</param>
public sealed class SoundsManager(IAssets assets, Stage.Sounds sounds, SettingsManager settings, MainLoop loop, IOnboardingState onboarding) : IDisposable
{
    /// <summary>Bursts of the same sound would only be louder, not more.</summary>
    const float SingleSoundSeconds = .25f;
    /// <summary>Copies that begin within this time are one sound to the ear.</summary>
    const float TogetherSeconds = .05f;
    const float AmbientFadeSeconds = 1, ScrollFadeSeconds = .75f;
    /// <summary>What stops at once still must not click.</summary>
    const float StopSeconds = .25f;

    static readonly string[] StandardBattleMusic = ["MusicCampaignBattle1", "MusicCampaignBattle2", "MusicCampaignBattle3"];

    readonly List<Effect> _effects = [];
    readonly LongSound _music = new(assets, sounds, loop), _ambient = new(assets, sounds, loop);
    string? _lastMusic;
    int _shopkeeperLines, _nextHero, _lastDragonsCave = -1;

    sealed class Effect(SoundVoice voice, List<Effect> all) : ISoundEffect
    {
        public SoundVoice Voice => voice;
        public void Fade(float volume, float fadeDuration) => voice.Fade(volume, fadeDuration);
        public void Dispose()
        {
            all.Remove(this);
            voice.Stop(StopSeconds);
        }
    }

    /// <summary>The program ends. Music that is still being read is no longer wanted.</summary>
    public void Dispose()
    {
        _music.Stop();
        _ambient.Stop();
    }

    /// <param name="singleSound">Not again while it has just begun.</param>
    /// <returns>Nothing when it does not play.</returns>
    public ISoundEffect? PlaySound(string clip, bool singleSound = false, bool isLoop = false, float pitch = 1)
    {
        _effects.RemoveAll(effect => !effect.Voice.Playing);
        if (!settings.SoundsEnabled) return null;
        var begins = singleSound ? SingleSoundSeconds : TogetherSeconds;
        if (_effects.Exists(effect => effect.Voice.Clip.Name == clip && effect.Voice.Pitch == pitch && effect.Voice.Position < begins)) return null;
        var effect = new Effect(sounds.Play(assets.Get<SoundClip>(clip), pitch: pitch, loop: isLoop), _effects);
        _effects.Add(effect);
        return effect;
    }

    public void PlayUISound(UISoundId sound) => PlayNamed(sound, singleSound: sound == UISoundId.ArenaLevelUpHero); // of several heroes at once
    public void PlayMarketSound(MarketSound sound) => PlayNamed(sound);
    public void PlayTutorialSfx(TutorialSfx sound) => PlayNamed(sound);
    public void PlayArenaSound(ArenaSound sound) => PlayNamed(sound);
    public void PlayChestSound(ChestSound sound) => PlaySound($"Chest{sound}");

    public ISoundEffect? PlayGameplaySound(GameplaySound sound) => PlayNamed(sound,
        singleSound: sound is GameplaySound.Buff or GameplaySound.Debuff or GameplaySound.EnemySpawn or GameplaySound.TavernAmbienceLoop,
        isLoop: sound is GameplaySound.PrepareAttackLoop or GameplaySound.TavernAmbienceLoop);

    /// <summary>He greets, then helps, then has said all.</summary>
    public void PlayShopkeeperSound()
    {
        if (_shopkeeperLines < 3) PlayMarketSound(MarketSound.ShopKeeperWelcome + _shopkeeperLines++);
    }

    public void PlayWritingSound() => PlaySound($"Writing{Random.Shared.Next(1, 4)}");

    public void PlayOpenScrollsSound(string scrollId) => PlaySound(ScrollClip(scrollId));

    public void PlayOpen10ScrollsSound() => PlaySound("ScrollsTen");

    public void StopOpenScrollsSfx(string scrollId)
    {
        foreach (var effect in _effects.Where(e => e.Voice.Clip.Name == "ScrollsTen" || e.Voice.Clip.Name == ScrollClip(scrollId)).ToArray())
        {
            _effects.Remove(effect);
            effect.Voice.Stop(ScrollFadeSeconds);
        }
    }

    static string ScrollClip(string scrollId) =>
        scrollId is "scroll_gold" or "scroll_platinum" or "scroll_diamond" or "scroll_astral" ? "ScrollPremium" : "ScrollRegular";

    public void PlayStartBattleSound(BattlefieldSound sound)
    {
        if (sound != BattlefieldSound.NONE)
            PlayGameplaySound(sound == BattlefieldSound.STANDARD ? GameplaySound.StartBattle : GameplaySound.StartGuildWarBattle);
    }

    public void PlayNextHeroSelectionSound() => PlaySound($"NextHero{_nextHero++ % 3 + 1}");

    public void PlayHeroSelectionSound(string heroId)
    {
        var clip = heroId switch
        {
            "captain-brine" => "HeroDwarf",
            "tengri" => "HeroElf",
            "cestus" => "HeroHuman",
            _ => null,
        };
        if (clip != null) PlaySound(clip);
    }

    public void PlayStarSound(int id)
    {
        if (id is >= 0 and < 3) PlaySound($"Star{id + 1}");
    }

    public void PlayDragonsCaveSound()
    {
        // One of the two others, each as likely.
        _lastDragonsCave = _lastDragonsCave < 0 ? Random.Shared.Next(3) : (_lastDragonsCave + Random.Shared.Next(1, 3)) % 3;
        PlaySound($"DragonsCave{_lastDragonsCave + 1}");
    }

    public void PlayDummyHit(int index)
    {
        if (index is >= 0 and < 3) PlaySound($"DummyHit{index + 1}");
    }

    public void PlayMachineSound(string itemId) => PlayFirst(itemId,
        ("ballista", GameplaySound.BuyBallista), ("catapult", GameplaySound.BuyCatapult), ("medics_tent", GameplaySound.BuyMedicsTent),
        ("battering_ram", GameplaySound.BuyBatteringRam));

    public void PlayTrapSound(string itemId) => PlayFirst(itemId, ("caltrap", GameplaySound.BuyCaltrap), ("caltrop", GameplaySound.BuyCaltrap),
        ("barricade", GameplaySound.BuyBarricade), ("pitfall", GameplaySound.BuyPitfallTrap), ("swamp", GameplaySound.BuySwamp));

    void PlayFirst(string itemId, params ReadOnlySpan<(string Word, GameplaySound Sound)> sounds)
    {
        foreach (var (word, sound) in sounds)
            if (itemId.Contains(word, StringComparison.Ordinal))
            {
                PlayGameplaySound(sound);
                return;
            }
    }

    ISoundEffect? PlayNamed<T>(T sound, bool singleSound = false, bool isLoop = false) where T : struct, Enum =>
        Enum.IsDefined(sound) ? PlaySound(sound.ToString(), singleSound, isLoop) : null;

    public void PlayMusic(Music id, bool loop = true)
    {
        if (id == Music.None)
        {
            StopMusic();
            _lastMusic = null;
            return;
        }
        if (id is Music.RaidBossBattle or Music.CampaignBattle1 or Music.CampaignBattle2 or Music.CampaignBattle3) return; // battles choose theirs
        if (id == Music.Menu && onboarding.IsActive) id = Music.Tutorial;
        PlayMusic(id == Music.TutorialBattle ? "MusicGuildWarBattle" : $"Music{id}", loop);
    }

    /// <summary>While music is off it is only remembered.</summary>
    public void PlayMusic(string clip, bool loop = true)
    {
        _lastMusic = clip;
        if (settings.MusicEnabled) _music.Play(clip, loop);
        else StopMusic(); // it may have been switched off in another window
    }

    public void PlayBattleMusic(BattlefieldMusic music)
    {
        if (music == BattlefieldMusic.STANDARD_RANDOM)
        {
            var others = Array.FindAll(StandardBattleMusic, clip => clip != _lastMusic);
            PlayMusic(others[Random.Shared.Next(others.Length)]);
        }
        else if (music != BattlefieldMusic.NONE) PlayMusic("MusicRaidBossBattle");
    }

    public void StopMusic(float fadeDuration = StopSeconds) => _music.Stop(fadeDuration);

    public void ResumeMusic()
    {
        if (_lastMusic != null) PlayMusic(_lastMusic);
    }

    /// <summary>After the setting was stored.</summary>
    public void MusicSettingChanged(bool value)
    {
        if (value) ResumeMusic(); else StopMusic();
    }

    public void PlayAmbient(Ambients id, float fadeDuration) => PlayAmbient(id.ToString(), fadeDuration);

    public void PlayAmbient(string clip, float fadeDuration)
    {
        if (settings.SoundsEnabled) _ambient.Play(clip, loop: true, fadeIn: _ambient.Playing ? AmbientFadeSeconds : fadeDuration);
    }

    public void StopAmbient() => _ambient.Stop(AmbientFadeSeconds);
}
