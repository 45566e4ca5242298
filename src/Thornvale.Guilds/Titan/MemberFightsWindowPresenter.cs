using Thornvale.Client.Services.Players;

namespace Thornvale.Guilds;

public sealed class MemberFightsWindowPresenter : WindowPresenter<MemberFightsWindow>
{
    [SceneField] RecycledRows _rows = null!;
    [SceneField] Template _titan = null!, _fight = null!;
    [Inject] UserDetailsService _userDetails = null!;

    protected override void Close() => Model.Close().Forget();

    public override void Initialize()
    {
        _rows.SetViews(new MixedViews(Object).With<TitanOfFightsRow, TitanOfFights>(_titan, (row, titan) => row.Setup(titan))
            .With<FightSummaryPresenter, FightOfMember>(_fight, (row, fight) => row.Setup(fight)));
        _rows.LengthOf = item => item is FightOfMember fight ? FightSummaryPresenter.Height(fight) : 118;
    }

    protected override void BindModel()
    {
        base.BindModel();
        Frame.Title = Text.Escape(_userDetails.GetUserDetails(Model.UserId, UserDetails.Sections.BaseInfo).BaseInfo!.Username);
        _rows.SetContent(Model.Rows, row => row);
    }
}
