namespace Thornvale.Social.Referrals;

/// <summary>Somebody on his way, and the prizes along it. An empty place invites.</summary>
public sealed class FriendRow : Component
{
    [SceneField] PlayerIconPresenter _player = null!;
    [SceneField] Text _name = null!;
    [SceneField] SignButton _remove = null!, _invite = null!;
    [SceneField] RectTransform _rewards = null!;
    [SceneField] Template _reward = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly List<ReferralRewardView> _views = [];

    public IClickable RemoveButton => _remove;
    public IClickable InviteButton => _invite;
    public IClickable PlayerButton => _player.Object.Get<Button>()!;

    /// <param name="player">Null for a free place.</param>
    public void Show(ProfileInfo? player, bool canRemove, IReadOnlyList<ReferralReward> rewards)
    {
        _player.Object.SetActive(player != null);
        if (player != null) _player.Setup(player);
        _name.Value = player != null ? Text.Escape(player.Username) : _texts.GetText("referrals.panel.player");
        _invite.Object.SetActive(player == null);
        _remove.Object.SetActive(canRemove);
        while (_views.Count < rewards.Count) _views.Add(_reward.Instantiate<ReferralRewardView>(_rewards.Object));
        foreach (var (view, reward) in _views.Zip(rewards)) view.Show(reward);
    }
}
