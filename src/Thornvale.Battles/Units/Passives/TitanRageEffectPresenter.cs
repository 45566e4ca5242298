using Thornvale.Battles.Effects.Toasts;
using Thornvale.Battles.Window.Windows;

namespace Thornvale.Battles.Units.Passives;

/// <summary>A titan's rage: it comes after some turns and grows with each one after that.</summary>
public sealed class TitanRageEffectPresenter : PassiveEffectsPresenter
{
    const float RageActivationDelay = .5f, SplashDuration = .7f;
    [SceneField] RaidBossRageIcon _icon = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    [Inject] SplashToastPresenter _splash = null!;
    [Inject] WindowStack _windowStack = null!;

    public override void Setup(CreatureBattleState target, IPassiveEffectModel passiveEffect)
    {
        base.Setup(target, passiveEffect);
        passiveEffect.TryResolveValue("threshold", out var threshold);
        _icon.Setup(_localizationManager.FormatAsRawNumber(threshold), OpenRageInfoWindow);
    }

    void OpenRageInfoWindow() =>
        _windowStack.Push(new TitanRageInfoWindow(_windowStack, "battlefield.rage_window.title", "battlefield.rage_window.description")).Forget();

    public override async Task PassiveEffectAction(PassiveEffectAction action, CancellationToken cancel)
    {
        if (action is not RagePassiveEffectAction rage) return;
        var power = _localizationManager.FormatAsPercent(rage.Modificator, withSign: true);
        Tween? toast = null;
        if (rage.RageTimer == 0)
        {
            toast = _splash.Display("battlefield.rage_activated_header", "battlefield.rage_activated_description", power, SplashDuration);
            await Game.Loop.Delay(RageActivationDelay, cancel);
        }
        await _icon.AnimateState(rage.RageActive, _localizationManager.FormatAsNumber(-rage.RageTimer), power, cancel);
        if (toast != null) await toast.Wait(cancel);
    }
}
