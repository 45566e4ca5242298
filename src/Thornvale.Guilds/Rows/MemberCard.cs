using Thornvale.Client.Services.Guilds;

namespace Thornvale.Guilds;

/// <summary>A member of a guild: portrait, name, rank and strength. What a list says beside that stands at the right.</summary>
public sealed class MemberCard : Component
{
    [SceneField] Button _button = null!;
    [SceneField] PlayerIconPresenter _player = null!;
    [SceneField] Text _name = null!, _power = null!;
    [SceneField] GuildMemberRankLabel _rank = null!;
    [SceneField] SceneObject _about = null!, _crown = null!, _halo = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GuildsService _guilds = null!;
    Func<Task>? _clicked;

    /// <param name="member">Nothing is shown of somebody who has left.</param>
    /// <param name="glows">It is the player's own turn.</param>
    public void Setup(MemberData? member, Func<Task>? clicked = null, bool glows = false, bool isMember = true)
    {
        _clicked = clicked;
        _halo.SetActive(glows);
        _about.SetActive(member != null);
        if (member != null) Show(ProfileInfo.FromUserDetailsBaseInfo(member.UserDetailsBaseInfo), member.UserDetailsTop5Heroes.Power, isMember ? member.Rank : null,
            member.RankGender);
    }

    /// <param name="rank">Nothing for somebody who is no member any more.</param>
    public void Setup(ProfileInfo player, long power, GuildMemberRank? rank, Gender gender, Func<Task>? clicked)
    {
        _clicked = clicked;
        _halo.SetActive(false);
        _about.SetActive(true);
        Show(player, power, rank, gender);
    }

    void Show(ProfileInfo player, long power, GuildMemberRank? rank, Gender gender)
    {
        _player.Setup(player);
        var name = Text.Escape(player.Username);
        _name.Value = _guilds.IsCurrentUser(player.UserId) ? _texts.GetText("guild.member.you", name) : name;
        _power.Value = power < 1 ? "..." : _texts.FormatAsNumber(power);
        if (rank is { } title) _rank.Setup(title, gender);
        else _rank.Object.SetActive(false);
        _crown.SetActive(rank == GuildMemberRank.LEADER);
    }

    protected override void Awake()
    {
        _button.Subscribe(() => _clicked?.Invoke() ?? Task.CompletedTask);
        _player.Object.Get<Button>()!.Subscribe(() => _clicked?.Invoke() ?? Task.CompletedTask);
    }
}
