using Thornvale.Social.Profile;

namespace Thornvale.Social.Referrals;

/// <summary>A chair at the fire, until a friend comes. The sheep stands in for those whose portrait nobody can play.</summary>
public sealed class FriendSeat : Component
{
    [SceneField] SceneObject _chair = null!;
    [SceneField] Figure _guest = null!;
    [Inject] PlayerFigures _figures = null!;

    public void Show(ProfileInfo? friend)
    {
        _chair.SetActive(friend == null);
        _guest.Data = friend == null ? null : _figures.Find(friend.Avatar?.AvatarName) ?? _figures.Find("sheep");
    }
}
