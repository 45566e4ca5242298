using Thornvale.Battles.Effects.Toasts;
using Thornvale.Core.Rules.GuildWar;

namespace Thornvale.Battles.Units.Passives;

/// <summary>Announces the trap that the guild has set, or what an event brings, once.</summary>
public sealed class GuildWarsTrapEffectPresenter : PassiveEffectsPresenter
{
    const float SplashDuration = 1.5f;
    [Inject] SplashToastPresenter _splash = null!;
    bool _activated;

    public override void Setup(CreatureBattleState target, IPassiveEffectModel passiveEffect)
    {
        base.Setup(target, passiveEffect);
        _activated = false;
    }

    public override async Task PassiveEffectAction(PassiveEffectAction action, CancellationToken cancel)
    {
        if (_activated || action is not GuildWarTrapEffectAction trap) return;
        _activated = true;
        await _splash.Display(
            WarTraps.IsTrap(trap.EffectId) ? "guild_war.battle.trap_splash.header" : "", $"guild_war.{trap.EffectId}.splash_name", trap.IconId,
            $"guild_war.{trap.EffectId}.splash_description", SplashDuration)
            .Wait(cancel);
    }
}
