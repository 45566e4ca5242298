using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>The player's guild above a list of its own: who goes to war, what stands ready, and what they wait for.</summary>
public sealed class WarGuildHead : Component
{
    [SceneField] ImageFromBundle2 _banner = null!;
    [SceneField] Text _name = null!, _phase = null!;
    [SceneField] LocalizableText _participants = null!, _squads = null!;
    [SceneField] WebContentPresenter _help = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GuildWarService _war = null!;
    [Inject] GuildDetails _guild = null!;
    [Inject] IServerClock _clock = null!;

    public WebContentPresenter Help => _help;

    public IDisposable FollowClock() => _clock.Subscribe(RefreshTimer);

    public void Refresh()
    {
        _name.Value = Text.Escape(_guild.Name);
        if (_guild.Banner.Length > 0) _banner.Setup(AssetPaths.GuildBanner(_guild.Banner));
        _participants.SetParameters([_texts.FormatAsScope(_war.GetActiveParticipatingUsersCount(), _guild.MaxMembers)]);
        _squads.SetParameters([_texts.FormatAsScope(_war.GetSetTeamsCount(), _war.GetTeamsCount())]);
        RefreshTimer(_clock.CurrentServerTime);
    }

    void RefreshTimer(long now) => _phase.Value = _texts.DescribeWarPhase(_war.CurrentPhase, _war.CurrentPhaseEndTimestamp - now);
}
