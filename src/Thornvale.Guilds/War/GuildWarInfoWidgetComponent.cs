using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>How far the war of the player's guild is, for the tile that leads there.</summary>
public sealed class GuildWarInfoWidgetComponent : Component
{
    /// <summary>Seconds for each.</summary>
    const int TurnTime = 4;

    [SceneField] SceneObject _content = null!, _signedUp = null!;
    [SceneField] Text _phase = null!, _playerPoints = null!, _opponentPoints = null!;
    [Inject] GuildWarService _war = null!;
    [Inject] GuildWarPointsService _warPoints = null!;
    [Inject] ActiveFeaturesService _features = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;

    protected override void Awake()
    {
        var (changes, ticks) = (_war.SubscribeForChanges(Refresh), _clock.Subscribe(RefreshTimer));
        Lifetime.Register(() =>
        {
            changes.Dispose();
            ticks.Dispose();
        });
        Refresh();
    }

    void Refresh()
    {
        _content.SetActive(_features.IsFeatureActive(Features.GUILD_WAR_LOBBY_INFO_WIDGET) && _war.IsGuildWarUnlocked() && PhaseIds.Length > 0);
        _signedUp.SetActive(_war.CurrentPhase == WarPhase.POST_SIGN_UP);
        ShowPoints(_playerPoints, GuildSource.PLAYER);
        ShowPoints(_opponentPoints, GuildSource.OPPONENT);
        RefreshTimer(_clock.CurrentServerTime);
    }

    void ShowPoints(Text text, GuildSource guild)
    {
        text.Object.SetActive(_war.CurrentPhase == WarPhase.WAR);
        text.Value = _texts.FormatAsNumber(_warPoints.GetGuildPoints(guild));
    }

    string PhaseIds => LocalizationHelper.GetLobbyWarTimerDescriptionFromPhase(_war.CurrentPhase);

    /// <summary>Before a war the time and the two guilds take turns.</summary>
    void RefreshTimer(long now)
    {
        if (PhaseIds.Length == 0) return;
        var turn = _war.CurrentPhase is WarPhase.PREPARATION or WarPhase.PLANNING ? now / TurnTime % 3 : 0;
        (_phase.Value, _phase.Color) = turn switch
        {
            1 => (NameOf(GuildSource.PLAYER), _playerPoints.Color),
            2 => (_war.CurrentPhase == WarPhase.PREPARATION ? _texts.GetText("guild_war.matchmaking.enemy_found") : NameOf(GuildSource.OPPONENT), _opponentPoints.Color),
            _ => (_texts.GetText(PhaseIds, _texts.FormatAsTimer(Math.Max(0, _war.CurrentPhaseEndTimestamp - now), 1)), Palette.Text),
        };
    }

    string NameOf(GuildSource guild) => Text.Escape(_war.GetBasicGuildInfo(guild).Name);
}
