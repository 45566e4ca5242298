namespace Thornvale.Guilds.War;

public sealed class DonationResultWindowPresenter : WindowPresenter<DonationResultWindow>
{
    [SceneField] GenericTabBarPresenter _tabBar = null!;
    [SceneField] RecycledRows _donations = null!;
    [SceneField] Template _row = null!;
    [Inject] IServerClock _clock = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.TabBar, _tabBar);
        _donations.SetViews<DonationRow, DonationItem>(_row, (row, donation) => row.Show(donation));
    }

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        Follow(Model.TabBar, () => _donations.SetContent(Model.Items, donation => (Model.TabBar.CurrentTab, donation.Key)));
        DisposeOnUnbind(_clock.Subscribe(_ => _donations.ForEachView((_, row) => row.Object.Get<DonationRow>()!.ShowTime())));
    }
}
