using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>How far the war of the player's guild is, for the tile that leads there.</summary>
public sealed class GuildWarInfoWidgetComponent : Component
{
    /// <summary>Seconds for each.</summary>
    const int TurnTime = 4;

    [SceneField] SceneObject _content = null!, _signedUp = null!, _points = null!;
    [SceneField] RectTransform _ownShare = null!, _foreignShare = null!;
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
        var (own, foreign) = (_warPoints.GetGuildPoints(GuildSource.PLAYER), _warPoints.GetGuildPoints(GuildSource.OPPONENT));
        ShowPoints(_playerPoints, own);
        ShowPoints(_opponentPoints, foreign);
        _points.SetActive(HasOpponent || _war.CurrentPhase == WarPhase.WAR);
        var share = own / (float)Math.Max(1, own + foreign);
        (_ownShare.AnchorMax, _foreignShare.AnchorMin) = (new(share, 1), new(share, 0));
        RefreshTimer(_clock.CurrentServerTime);
    }

    void ShowPoints(Text text, int points)
    {
        text.Object.SetActive(_war.CurrentPhase == WarPhase.WAR);
        text.Value = _texts.FormatAsNumber(points);
    }

    string PhaseIds => LocalizationHelper.GetLobbyWarTimerDescriptionFromPhase(_war.CurrentPhase);

    /// <summary>And the war is still to come.</summary>
    bool HasOpponent => _war.CurrentPhase is WarPhase.PREPARATION or WarPhase.PLANNING;

    /// <summary>Before a war the time and the two guilds take turns.</summary>
    void RefreshTimer(long now)
    {
        if (PhaseIds.Length == 0) return;
        _phase.Value = HasOpponent && now / TurnTime % 2 == 1
            ? $"{NameOf(GuildSource.PLAYER).ColorText(_playerPoints.Color)}\n{NameOf(GuildSource.OPPONENT).ColorText(_opponentPoints.Color)}"
            : _texts.GetText(PhaseIds, _texts.FormatAsTimer(Math.Max(0, _war.CurrentPhaseEndTimestamp - now), 2));
    }

    string NameOf(GuildSource guild) => guild == GuildSource.OPPONENT && _war.CurrentPhase == WarPhase.PREPARATION
        ? _texts.GetText("guild_war.matchmaking.enemy_found") : Text.Escape(_war.GetBasicGuildInfo(guild).Name);
}
