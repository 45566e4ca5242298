using Thornvale.Client.Services.Referrals;

namespace Thornvale.Social.Referrals;

public sealed class ReferralsInviteWindowPresenter : WindowPresenter<ReferralsInviteWindow>
{
    [SceneField] PrizeList _prizes = null!;
    [SceneField] ActionButton _invite = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_invite.Subscribe(Model.OpenReferrals));
        _prizes.SetPrizeList(Model.Prizes, prize => Model.OpenTooltip(prize).Forget());
    }

    protected override void UnbindModel() => _prizes.Clear();
}
