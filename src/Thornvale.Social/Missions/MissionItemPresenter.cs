namespace Thornvale.Social.Missions;

/// <summary>A row of the list: golden while its prize waits, and dark with a tick afterwards.</summary>
public sealed class MissionItemPresenter : MissionView
{
    [SceneField] Image _background = null!;
    [SceneField] Sprite _standard = null!, _claimable = null!;
    [SceneField] SceneObject _claimedOverlay = null!;

    public override void Show(MissionItem item)
    {
        base.Show(item);
        _background.Sprite = item.CanClaim ? _claimable : _standard;
        _claimedOverlay.SetActive(item.Mission.Claimed);
    }
}
