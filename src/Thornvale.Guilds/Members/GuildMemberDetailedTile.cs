namespace Thornvale.Guilds;

/// <summary>A member with today's shields. The player's own row has the button that hangs up his; the others say when they were last here.</summary>
public sealed class GuildMemberDetailedTile : Component
{
    [SceneField] MemberCard _card = null!;
    [SceneField] CheckInIndicator _shields = null!;
    [SceneField] Button _aboutShields = null!;
    [SceneField] ActionButton _checkIn = null!, _editRank = null!, _kick = null!;
    [SceneField] SceneObject _checkInNews = null!, _online = null!, _editing = null!;
    [SceneField] Text _activity = null!;
    [Inject] LocalizationManager _texts = null!;
    GuildMemberPanel _panel = null!;
    GuildMember _member = null!;

    public void Setup(GuildMember member, GuildMemberPanel panel, long now)
    {
        (_member, _panel) = (member, panel);
        var canCheckIn = member.IsOwn && panel.CanCheckIn;
        var isEdited = panel.IsEditingMembers && (member.CanEditRank || member.CanKick);
        _card.Setup(member.Data, () => panel.Windows.OpenMember(member.Data), glows: canCheckIn);
        _shields.Setup(member.CheckIns);
        _shields.Object.SetActive(!isEdited);
        _checkIn.Object.SetActive(member.IsOwn);
        (_checkIn.Off, _checkIn.LabelIds) = (!canCheckIn, canCheckIn ? "guild.buttons.checkin" : "guild.buttons.checked_in");
        _checkInNews.SetActive(canCheckIn);
        _editing.SetActive(isEdited);
        _editRank.Object.SetActive(member.CanEditRank);
        _kick.Object.SetActive(member.CanKick);
        _online.SetActive(member is { IsOwn: false, IsOnline: true } && !isEdited);
        _activity.Object.SetActive(!member.IsOwn && !isEdited);
        _activity.Color = member.IsOnline ? Palette.Positive : Palette.TextSoft;
        Tick(now);
    }

    public void Tick(long now) => _activity.Value = _member.IsOnline ? _texts.GetText("player.online")
        : _member.Data.LastActivityTimestamp == 0 ? "..."
        : _texts.GetText("player.last_activity", _texts.FormatAsTimer(Math.Max(1, now - _member.Data.LastActivityTimestamp), 2));

    protected override void Awake()
    {
        _aboutShields.Subscribe(() => _panel.ExplainShields());
        _checkIn.Subscribe(() => _panel.CheckInAction());
        _editRank.Subscribe(() => _panel.Windows.EditRank(_member.Data));
        _kick.Subscribe(() => _panel.Windows.Kick(_member.Data));
    }
}
