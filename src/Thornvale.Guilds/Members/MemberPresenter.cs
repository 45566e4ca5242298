using Thornvale.Client.Services.Guilds;

namespace Thornvale.Guilds;

/// <summary>Shows in a window about whom it asks.</summary>
public sealed class MemberPresenter : PanelBase<MemberData>
{
    [SceneField] MemberCard _member = null!;

    protected override void BindModel() => _member.Setup(Model);
}
