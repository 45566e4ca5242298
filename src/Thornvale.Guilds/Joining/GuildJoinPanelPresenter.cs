using Thornvale.Client.Services.Guilds;

namespace Thornvale.Guilds;

/// <summary>A guild seen from outside: its members look out of the windows.</summary>
public sealed class GuildJoinPanelPresenter : PanelBase<GuildJoinPanel>
{
    [SceneField] GuildHeader _header = null!;
    [SceneField] RecycledGrid _members = null!;
    [SceneField] SceneObject _loading = null!;
    [SceneField] Template _member = null!;

    public override void Initialize() =>
        _members.SetViews<MemberCard, MemberData>(_member, (card, member) => card.Setup(member, () => Model.OpenUserInfoWindow(member)));

    protected override void BindModel() => Follow(Model, Refresh);

    void Refresh()
    {
        _header.Setup(Model.Guild);
        _loading.SetActive(Model.MembersList == null);
        _members.SetContent(Model.MembersList ?? [], member => member.UserId);
    }
}
