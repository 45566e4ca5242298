using Thornvale.Social.Profile;

namespace Thornvale.Social.Referrals;

/// <summary>The player sits at his fire, with a chair for each friend.</summary>
public sealed class ReferralsPanelPresenter : PanelBase<ReferralsPanel>
{
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] Text _code = null!;
    [SceneField] ActionButton _sendCode = null!, _enterCode = null!;
    [SceneField] Figure _host = null!;
    [SceneField] FriendSeat[] _seats = [];
    [SceneField] FriendRow[] _friends = [];
    [SceneField] FriendRow _me = null!;
    [SceneField] SceneObject _sendBlock = null!, _enterBlock = null!;
    [SceneField] ReferralRewardView _extra = null!;
    [SceneField] LocalizableText _extraDescription = null!;
    [Inject] PlayerFigures _figures = null!;

    public override void Initialize() => RegisterPresenter(model => model.WebContent, _help);

    protected override void BindModel()
    {
        DisposeOnUnbind(_sendCode.Subscribe(Model.SendCode));
        DisposeOnUnbind(_enterCode.Subscribe(Model.EnterCode));
        foreach (var (slot, row) in _friends.Index())
        {
            DisposeOnUnbind(row.InviteButton.Subscribe(Model.ShareCode));
            DisposeOnUnbind(row.PlayerButton.Subscribe(() => Model.Look(Model.Friends[slot])));
            DisposeOnUnbind(row.RemoveButton.Subscribe(() => Model.Remove(Model.Friends[slot])));
        }
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _sendBlock.SetActive(Model.HasPlace);
        _code.Value = Model.Code;
        _host.Data = _figures.Own;
        foreach (var (slot, row) in _friends.Index())
        {
            var friend = Model.Friends.ElementAtOrDefault(slot);
            var player = friend is { IsEmpty: false } ? friend.ProfileInfo : null;
            _seats[slot].Show(player);
            row.Show(player, friend != null && Model.CanRemove(friend), Model.RewardsOf(slot));
        }
        _me.Object.SetActive(Model.HasReferrer);
        if (Model.HasReferrer) _me.Show(Model.Me, canRemove: false, Model.RewardsOf(-1));
        _enterBlock.SetActive(Model.CanEnterCode);
        var extra = Model.Extra;
        _extra.Show(extra);
        _extraDescription.SetParameters(LocalizationHelper.GameItemName(extra.Data.Reward.Name), $"{Model.Friends.Count}", $"{extra.Data.RequiredPrestige}",
            $"{extra.Data.RequiredLevel}");
    }
}
