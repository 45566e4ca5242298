using Thornvale.Client.Services.Players;

namespace Thornvale.Guilds.War;

public sealed class DonationResultWindowPresenter : WindowPresenter<DonationResultWindow>
{
    [SceneField] GenericTabBarPresenter _tabBar = null!;
    [SceneField] RecycledRows _donations = null!;
    [SceneField] Template _row = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] UserDetailsService _players = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.TabBar, _tabBar);
        _donations.SetViews<DonationRow, DonationItem>(_row, (row, donation) => row.Show(donation));
    }

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        Follow(Model.TabBar, Refresh);
        _players.OnAllUserDetailsUpdated += Refresh; // names of those who have left come late
        DisposeOnUnbind(new GenericDisposable(() => _players.OnAllUserDetailsUpdated -= Refresh));
        DisposeOnUnbind(_clock.Subscribe(_ => _donations.ForEachView((_, row) => row.Object.Get<DonationRow>()!.ShowTime())));
    }

    void Refresh() => _donations.SetContent(Model.Items, donation => (Model.TabBar.CurrentTab, donation.Key));
}
