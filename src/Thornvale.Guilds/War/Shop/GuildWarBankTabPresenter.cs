namespace Thornvale.Guilds.War;

public sealed class GuildWarBankTabPresenter : PanelBase<GuildWarBankTab>
{
    [SceneField] RecycledRows _donors = null!;
    [SceneField] Template _row = null!;
    [SceneField] SceneObject _nobody = null!;
    [SceneField] ActionButton _donate = null!, _history = null!;

    public override void Initialize() => _donors.SetViews<DonationRow, DonationItem>(_row, (row, donation) => row.Show(donation));

    protected override void BindModel()
    {
        DisposeOnUnbind(_donate.Subscribe(Model.Donate));
        DisposeOnUnbind(_history.Subscribe(Model.ShowHistory));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _nobody.SetActive(Model.Items.Count == 0);
        _donors.SetContent(Model.Items, donation => donation.Key);
    }
}
