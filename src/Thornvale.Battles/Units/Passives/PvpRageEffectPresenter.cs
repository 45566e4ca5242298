using Thornvale.Battles.Effects.Toasts;
using Thornvale.Battles.Window.Windows;

namespace Thornvale.Battles.Units.Passives;

/// <summary>The rage of both teams in a duel that lasts too long: a box counts the turns until it begins, and then tells how strong it is.</summary>
public sealed class PvpRageEffectPresenter : PassiveEffectsPresenter
{
    const float InitialDelay = .2f, AnimatedTextScale = 1.4f, ScaleDuration = .25f, ColorChangeDuration = .3f, TextFadeDuration = .3f, SplashDuration = 1.5f;
    const int ModPercentPrecision = 0;
    [SceneField] Button _descriptionButton = null!;
    [SceneField] Image _fillBox = null!;
    [SceneField] CanvasGroup _turnCounter = null!, _powerCounter = null!;
    [SceneField] Text _turnText = null!, _powerText = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    [Inject] SplashToastPresenter _splash = null!;
    [Inject] WindowStack _windowStack = null!;
    [Inject] ActiveFeaturesService _activeFeaturesService = null!;
    RagePassiveEffectAction? _lastAction;

    protected override void Awake() => _descriptionButton.Clicked += OpenRageInfoWindow;

    public override void Setup(CreatureBattleState target, IPassiveEffectModel passiveEffect)
    {
        base.Setup(target, passiveEffect);
        _lastAction = null;
        _descriptionButton.Object.SetActive(_activeFeaturesService.IsFeatureActive(Features.DISPLAY_PVP_RAGE_COUNTER));
        passiveEffect.TryResolveValue("threshold", out var threshold);
        _turnText.Value = _localizationManager.FormatAsRawNumber(threshold);
        (_turnCounter.Alpha, _powerCounter.Alpha, _fillBox.Color) = (1, 0, Palette.PanelLit);
    }

    void OpenRageInfoWindow() =>
        _windowStack.Push(new TitanRageInfoWindow(_windowStack, "battlefield.rage_pvp_window.title", "battlefield.rage_pvp_window.description")).Forget();

    public override async Task PassiveEffectAction(PassiveEffectAction action, CancellationToken cancel)
    {
        if (action is not RagePassiveEffectAction rage || _lastAction is { } last && IsShown(rage, last)) return;
        _lastAction = rage;
        await Animate(rage.RageTimer, rage.Modificator).Wait(cancel);
    }

    /// <summary>Every creature of the team tells the same.</summary>
    static bool IsShown(RagePassiveEffectAction rage, RagePassiveEffectAction last) =>
        rage.RageTimer == last.RageTimer || last.RageActive && (int)(rage.Modificator * 100) == (int)(last.Modificator * 100);

    Sequence Animate(int timer, float power)
    {
        _powerText.Value = _localizationManager.FormatAsPercent(power, ModPercentPrecision, withSign: true);
        if (timer < 0)
        {
            _turnText.Value = _localizationManager.FormatAsRawNumber(-timer);
            return Ping(_turnCounter);
        }
        return timer > 0 ? Ping(_powerCounter) : Begin();
    }

    static Sequence Ping(CanvasGroup counter)
    {
        counter.Rect.Scale = new(AnimatedTextScale);
        return new Sequence().Id("rage-effect").Interval(InitialDelay).Append(counter.Rect.ScaleTo(1, ScaleDuration));
    }

    Sequence Begin()
    {
        _powerCounter.Rect.Scale = default;
        return new Sequence().Id("rage-effect")
            .Insert(InitialDelay, _fillBox.ColorTo(Palette.Ribbon, ColorChangeDuration))
            .Insert(InitialDelay, _turnCounter.FadeTo(0, TextFadeDuration)).Insert(InitialDelay, _turnCounter.Rect.ScaleTo(0, TextFadeDuration))
            .Insert(InitialDelay, _powerCounter.FadeTo(1, TextFadeDuration)).Insert(InitialDelay, _powerCounter.Rect.ScaleTo(1, TextFadeDuration))
            .Insert(InitialDelay,
                _splash.Display("battlefield.rage_pvp_activated_header", "battlefield.rage_pvp_activated_description", _powerText.Value, SplashDuration));
    }
}
