namespace Thornvale.Guilds.War;

/// <summary>Tells for a moment that the war has come to its next phase.</summary>
/// <param name="externalCt">The map is left.</param>
public sealed class GuildWarPhaseSplashPanel(ConditionalPanelManager overlays, WarPhase phase, long endPhaseTimestamp, CancellationToken externalCt)
{
    public WarPhase CurrentPhase => phase;
    public long EndPhaseTimestamp => endPhaseTimestamp;
    public CancellationToken ExternalCt => externalCt;

    public string PhaseName => phase switch
    {
        WarPhase.PRE_SIGN_UP or WarPhase.POST_SIGN_UP => "guild_war.phase.sign_up",
        WarPhase.PREPARATION => "guild_war.phase.preparation",
        WarPhase.PLANNING => "guild_war.phase.planning",
        _ => "guild_war.phase.war",
    };

    public Task HidePanel() => overlays.HideOverlay(this);
}
