namespace Thornvale.Core.Model.State;

/// <summary>The avatars that the player owns, and those that wait for him.</summary>
public class SpecialItems
{
    public ProfileAvatarsCollection ProfileAvatars { get; set; } = new();
    public ProfileAvatarsCollection PreparedAvatars { get; set; } = new();

    public ProfileAvatar? FindByAvatarId(int id) => ProfileAvatars.GetItem(id) ?? PreparedAvatars.GetItem(id);
}
