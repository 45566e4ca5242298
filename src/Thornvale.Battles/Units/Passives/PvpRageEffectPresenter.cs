using Thornvale.Battles.Effects.Toasts;
using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Combat.Engine;
using Thornvale.Stage;

namespace Thornvale.Battles.Units.Passives;

/// <summary>The rage of both teams in a duel that lasts too long: it is announced when it begins.</summary>
public sealed class PvpRageEffectPresenter : PassiveEffectsPresenter
{
    const float SplashDuration = 1.5f;
    const int ModPercentPrecision = 0;
    [Inject] LocalizationManager _localizationManager = null!;
    [Inject] SplashToastPresenter _splash = null!;
    int? _lastTimer;

    public override void Setup(CreatureBattleState target, IPassiveEffectModel passiveEffect)
    {
        base.Setup(target, passiveEffect);
        _lastTimer = null;
    }

    public override async Task PassiveEffectAction(PassiveEffectAction action, CancellationToken cancel)
    {
        if (action is not RagePassiveEffectAction rage || rage.RageTimer == _lastTimer) return;
        _lastTimer = rage.RageTimer;
        if (rage.RageTimer != 0) return;
        var power = _localizationManager.FormatAsPercent(rage.Modificator, ModPercentPrecision, withSign: true);
        await _splash.Display("battlefield.rage_pvp_activated_header", "battlefield.rage_pvp_activated_description", power, SplashDuration).Wait(cancel);
    }
}
