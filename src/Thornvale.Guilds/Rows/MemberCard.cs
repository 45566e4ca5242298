using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.Config;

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
        if (member == null) return;
        _player.Setup(member.UserDetailsBaseInfo);
        var name = Text.Escape(member.UserDetailsBaseInfo.Username);
        _name.Value = _guilds.IsCurrentUser(member.UserId) ? _texts.GetText("guild.member.you", name) : name;
        _power.Value = member.UserDetailsTop5Heroes.Power < 1 ? "..." : _texts.FormatAsNumber(member.UserDetailsTop5Heroes.Power);
        if (isMember) _rank.Setup(member.Rank, member.RankGender);
        else _rank.Object.SetActive(false);
        _crown.SetActive(isMember && member.Rank == GuildMemberRank.LEADER);
    }

    protected override void Awake()
    {
        _button.Subscribe(() => _clicked?.Invoke() ?? Task.CompletedTask);
        _player.Object.Get<Button>()!.Subscribe(() => _clicked?.Invoke() ?? Task.CompletedTask);
    }
}
