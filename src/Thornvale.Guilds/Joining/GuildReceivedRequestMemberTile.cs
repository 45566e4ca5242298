using Thornvale.Client.Services.Guilds;

namespace Thornvale.Guilds;

/// <summary>Somebody who asks to join, and the answer.</summary>
public sealed class GuildReceivedRequestMemberTile : Component
{
    [SceneField] MemberCard _card = null!;
    [SceneField] ActionButton _accept = null!, _reject = null!;
    GuildReceivedRequestsPanel _panel = null!;
    int _userId;

    public void Setup(MemberData member, GuildReceivedRequestsPanel panel)
    {
        (_panel, _userId) = (panel, member.UserId);
        _card.Setup(member, () => panel.OpenGuildMemberWindow(member.UserId), isMember: false);
        _accept.Interactable = panel.FreePlaces > 0;
    }

    protected override void Awake()
    {
        _accept.Subscribe(() => _panel.ResponseRequest(_userId, accept: true));
        _reject.Subscribe(() => _panel.ResponseRequest(_userId, accept: false));
    }
}
