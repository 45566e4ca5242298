using Thornvale.Client.Contracts.Onboarding;

namespace Thornvale.Altar.Summoning.Opening;

/// <summary>
/// The stage on which heroes are called, whatever calls them. A scroll hangs over the altar; it opens, its light tells who may come, and out of a flash steps
/// the hero, or a whole company.
/// </summary>
public sealed class SummonStage : Component
{
    /// <summary>Seconds from the opening of a scroll to the flash, as its figure has it.</summary>
    const float Opening = 1.1f;

    /// <summary>The light takes so long from one rarity to the next.</summary>
    const float Step = .35f;

    /// <summary>What remains of the dusk behind many cards.</summary>
    const float CardsDusk = .55f;

    /// <summary>Who is in a hurry taps more often than it takes. Only after such a pause a tap asks about somebody.</summary>
    const float Pause = .4f;

    [SceneField] PrefabFromBundle _scroll = null!;
    [SceneField] CanvasGroup _scrollGroup = null!, _charge = null!;
    [SceneField] Image _chargeLight = null!, _flash = null!, _dusk = null!;
    [SceneField] CreatureReveal _reveal = null!;
    [SceneField] SummonCards _cards = null!;
    [SceneField] ParticleEmitter _portal = null!, _confetti = null!;
    [SceneField] Button _skip = null!, _hero = null!;
    [SceneField] SignButton _about = null!;
    [SceneField] Plaque _new = null!;
    [SceneField] RectTransform _shaken = null!;
    /// <summary>One for each rarity.</summary>
    [SceneField] Sprite[] _lights = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] SoundsManager _sounds = null!;
    [Inject] IOnboardingState _onboarding = null!;
    [Inject] Summon _summon = null!;
    IDisposable? _loaded;
    CreatureConfig? _revealed;
    /// <summary>The scroll that hangs there, still closed.</summary>
    string? _hanging;
    Sequence? _running;
    bool _skipped;
    double _calmAt;

    /// <summary>Tells more of somebody who has come.</summary>
    public Action<CreatureConfig>? HeroClicked { get; set; }

    protected override void Awake()
    {
        _skip.Subscribe(Skip);
        _hero.Subscribe(ShowHero);
        _about.Subscribe(ShowHero);
    }

    protected override void OnDisable() => Clear();

    /// <summary>The scroll hangs there, and nobody else.</summary>
    public void Rest(string scrollId)
    {
        Clear();
        _hanging = scrollId;
        _scroll.Setup("local_scrolls", scrollId);
        _scrollGroup.FadeTo(1, .3f);
        foreach (var light in _lights)
        {
            _chargeLight.Sprite = light;
            _chargeLight.DrawAhead();
        }
    }

    public void Clear()
    {
        _running?.Kill(complete: true); // or all would stay where it was shaken to
        (_running, _skipped, _hanging) = (null, false, null);
        _cards.Hide();
        _reveal.Hide();
        _loaded?.Dispose();
        _loaded = null;
        Introduce(null);
        _scroll.CleanUp();
        _portal.Stop();
        Tweens.Current.Kill(_scrollGroup);
        Tweens.Current.Kill(_dusk);
        (_scrollGroup.Alpha, _charge.Alpha, _flash.Alpha, _dusk.Alpha) = (0, 0, 0, 0);
        _skip.Object.SetActive(false);
    }

    /// <summary>The scroll is about to open: the lights go down, and it begins to shine below.</summary>
    public void Await(string scrollId)
    {
        Hang(scrollId);
        Await();
    }

    /// <inheritdoc cref="Await(string)"/>
    public void Await()
    {
        _portal.Play();
        _dusk.FadeTo(.5f, .4f);
    }

    /// <summary>The scroll opens, and out of the flash come those who were called.</summary>
    /// <param name="canSkip">For one hero; of many, the great ones are never passed over.</param>
    public async Task Open(string scrollId, IReadOnlyList<CreatureConfig> heroes, bool canSkip, CancellationToken cancel)
    {
        Begin(scrollId);
        if (heroes.Count == 1) Prepare(heroes[0]);
        else _cards.Prepare(heroes, hero => HeroClicked?.Invoke(hero), cancel);
        await Charge(scrollId, heroes.Max(hero => hero.Rarity), canSkip || heroes.Count > 1, cancel);
        Flash(many: heroes.Count > 1);
        if (heroes.Count == 1) await Reveal(heroes[0], canSkip, cancel);
        else
        {
            _skip.Object.SetActive(true);
            await _cards.Show(cancel);
            await EndSkipping(cancel);
        }
    }

    /// <summary>The scroll opens for a player who may choose. Nobody comes yet.</summary>
    public async Task Bless(string scrollId, CreatureRarity rarity, CancellationToken cancel)
    {
        Begin(scrollId);
        await Charge(scrollId, rarity, canSkip: false, cancel);
        Flash();
    }

    /// <summary>Somebody comes whom the player knows already: he has chosen him, or put him together.</summary>
    /// <param name="scrollId">Whose sound is heard.</param>
    public async Task Welcome(string scrollId, CreatureConfig hero, CancellationToken cancel)
    {
        Prepare(hero);
        _sounds.PlayOpenScrollsSound(scrollId);
        await Charge(scrollId, hero.Rarity, canSkip: false, cancel);
        Flash();
        await Reveal(hero, canSkip: false, cancel);
    }

    /// <summary>They still stand there when the player has looked at something else.</summary>
    public async Task Return(IReadOnlyList<CreatureConfig> heroes, CancellationToken cancel)
    {
        if (heroes.Count > 1)
        {
            _dusk.Alpha = CardsDusk;
            _cards.Prepare(heroes, hero => HeroClicked?.Invoke(hero), cancel);
            await _cards.Show(cancel, hurry: true);
            return;
        }
        Prepare(heroes[0]);
        await _reveal.Ready(cancel);
        if (cancel.IsCancellationRequested) return;
        _reveal.Show().Kill(complete: true);
        Introduce(heroes[0]);
    }

    /// <summary>The last ones leave, if they still stand there.</summary>
    void Hang(string scrollId)
    {
        if (_hanging != scrollId) Rest(scrollId);
    }

    void Begin(string scrollId)
    {
        Hang(scrollId);
        _sounds.PlayOpenScrollsSound(scrollId);
    }

    async Task Charge(string scrollId, CreatureRarity rarity, bool canSkip, CancellationToken cancel)
    {
        _skip.Object.SetActive(canSkip);
        _portal.Play();
        await Play(Climb(rarity), cancel);
        _sounds.StopOpenScrollsSfx(scrollId); // the flash is heard instead
        _portal.Stop();
        _hanging = null;
        Tweens.Current.Kill(_scrollGroup); // whoever is in a hurry finds it still on its way in
        (_scrollGroup.Alpha, _charge.Alpha) = (0, 0);
    }

    /// <summary>The light climbs up to the best who comes, and the scroll opens.</summary>
    Sequence Climb(CreatureRarity rarity)
    {
        var steps = Math.Max(1, (int)rarity);
        var flash = Opening + Step * (steps - 1);
        var climb = new Sequence()
            .Insert(0, _charge.FadeTo(1, .5f)).Insert(0, _dusk.FadeTo(.5f, .4f))
            .Insert(flash - Opening, () => _scroll.Figure?.Play("Open"))
            .Insert(flash - .12f, _flash.FadeTo(1, .12f));
        for (var step = 0; step < steps; step++)
        {
            var light = _lights[step];
            climb.Insert(step * Step, () => _chargeLight.Sprite = light);
        }
        if (rarity >= CreatureRarity.EPIC) climb.Insert(flash - .7f, _shaken.Shake(10, .6f, 14));
        return climb;
    }

    /// <param name="many">Each of them is heard when his card appears.</param>
    void Flash(bool many = false)
    {
        if (many) _sounds.PlayOpen10ScrollsSound();
        else _sounds.PlayUISound(UISoundId.UnlockHero);
        _flash.FadeTo(0, .6f).From(1);
        _dusk.FadeTo(many ? CardsDusk : 0, .6f);
    }

    async Task Reveal(CreatureConfig hero, bool canSkip, CancellationToken cancel)
    {
        await _reveal.Ready(cancel);
        _skip.Object.SetActive(canSkip);
        if (hero.Rarity == CreatureRarity.LEGENDARY) _confetti.Play();
        var reveal = _reveal.Show();
        if (_skipped) reveal.Kill(complete: true); // a tap while the scroll opened means both
        else await Play(reveal, cancel);
        await EndSkipping(cancel);
        Introduce(hero);
    }

    /// <summary>Who stands there can be asked about himself, unless a lesson has other plans.</summary>
    void Introduce(CreatureConfig? hero)
    {
        _revealed = hero;
        _hero.Object.SetActive(hero != null);
        _about.Object.SetActive(hero != null && !_onboarding.IsActive);
        _new.Object.SetActive(hero != null && _summon.IsNew(hero));
        if (hero != null) _new.LabelIds = _texts.SaidOf(LocalizationHelper.CreatureName(hero.CreatureConfigId), "altar.new");
    }

    void ShowHero()
    {
        if (_revealed != null) HeroClicked?.Invoke(_revealed);
    }

    /// <summary>Loads the hero while his scroll opens.</summary>
    void Prepare(CreatureConfig hero) => _loaded = _reveal.Setup(hero.AppearanceId, LocalizationHelper.CreatureName(hero.CreatureConfigId),
        hero.Rarity, hero.BaseAscension, LocalizationHelper.CreatureClass(hero.Class), $"class_{hero.Class}".ToLowerInvariant());

    void Skip()
    {
        _calmAt = Game.Loop.Time + Pause;
        if (_running == null) _cards.Hurry();
        else
        {
            _skipped = true;
            _running.Kill(complete: true);
        }
    }

    async Task EndSkipping(CancellationToken cancel)
    {
        await Game.Loop.Until(() => Game.Loop.Time >= _calmAt, cancel);
        _skip.Object.SetActive(false);
    }

    async Task Play(Sequence sequence, CancellationToken cancel)
    {
        _running = sequence;
        await sequence.Wait(cancel, complete: true);
        if (_running == sequence) _running = null;
        cancel.ThrowIfCancellationRequested();
    }
}
