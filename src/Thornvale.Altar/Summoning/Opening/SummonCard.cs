namespace Thornvale.Altar.Summoning.Opening;

/// <summary>One of many who came at once. Great heroes come in a flash of their own.</summary>
public sealed class SummonCard : Component
{
    const float FadeTime = .4f, FlashTime = .35f, SwingTime = 3, Swing = 2;

    /// <summary>Degrees. Less is not to be seen, and a turned card is dear to draw.</summary>
    const float SwingStep = .1f;

    [SceneField] Button _button = null!;
    [SceneField] HeroCard _card = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] RectTransform _turning = null!;
    [SceneField] CanvasGroup _group = null!, _light = null!;
    [SceneField] Image _glow = null!, _flash = null!;
    [SceneField] ParticleEmitter _sparks = null!;
    [SceneField] Plaque _new = null!;
    /// <summary>One for each rarity.</summary>
    [SceneField] Sprite[] _glowOf = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] SoundsManager _sounds = null!;
    Action? _open;
    Tween? _swaying;

    /// <summary>Nobody passes over him.</summary>
    public bool IsSpecial { get; private set; }

    protected override void Awake() => _button.Subscribe(() => _open?.Invoke());

    public void Setup(CreatureConfig hero, bool isNew, Action open)
    {
        Hide();
        _open = open;
        IsSpecial = hero.Rarity >= CreatureRarity.EPIC;
        _picture.Setup(AssetPaths.Card(hero.AppearanceId));
        (_card.NameIds, _card.TileColor) = (LocalizationHelper.CreatureName(hero.CreatureConfigId), hero.Color);
        (_card.Rarity, _card.Stars) = (hero.Rarity, hero.BaseAscension);
        _new.Object.SetActive(isNew);
        _new.LabelIds = _texts.SaidOf(_card.NameIds, "altar.new");
        _card.State = hero.Rarity == CreatureRarity.LEGENDARY ? CardState.Selected : CardState.Normal;
        _glow.Sprite = _glowOf.For(hero.Rarity);
        _glow.Object.SetActive(IsSpecial);
        Object.SetActive(true);
    }

    public void Hide()
    {
        _turning.KillTweens();
        _swaying?.Kill();
        (_turning.Rotation, _turning.Scale) = (0, new(1));
        (_group.Alpha, _light.Alpha, _flash.Alpha, _button.Interactable) = (0, 0, 0, false);
        Object.SetActive(false);
    }

    /// <summary>How he comes. Complete it, and he is there.</summary>
    public Sequence Appear()
    {
        if (!IsSpecial)
            return new Sequence().Append(_sounds.PlayNextHeroSelectionSound)
                .Append(_turning.ScaleTo(1, FadeTime).From(new(.3f)).Ease(Eases.OutBack)).Join(_group.FadeTo(1, FadeTime));
        return new Sequence()
            .Append(_flash.FadeTo(1, FlashTime).From(0)).Join(_light.FadeTo(1, FlashTime))
            .Append(() => _sounds.PlayUISound(UISoundId.UnlockHero)).Append(_group.FadeTo(1, .01f)).Append(_sparks.Play)
            .Append(_flash.FadeTo(0, .5f)).Join(_turning.PunchScale(.16f, .5f, swings: 1));
    }

    /// <summary>He can be clicked, and sways a little.</summary>
    public void Float()
    {
        _button.Interactable = true;
        var angle = (Random.Shared.NextSingle() * 2 - 1) * Swing;
        _swaying = Tween.Value(0, angle, SwingTime, degrees => _turning.Rotation = MathF.Round(degrees / SwingStep) * SwingStep)
            .Ease(Eases.InOutSine).Loops(-1, LoopKind.Yoyo);
    }
}
