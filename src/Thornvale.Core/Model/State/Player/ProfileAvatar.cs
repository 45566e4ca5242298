namespace Thornvale.Core.Model.State;

public class ProfileAvatar
{
    public int Id { get; set; }
    public string AvatarName { get; set; } = "";
    public string BackgroundName { get; set; } = "";
    public ProfileAvatarType Type { get; set; }
}

public enum ProfileAvatarType
{
    UNDEFINED,
    SPECIAL,
    FROM_CREATURE,
}

public class ProfileAvatarsCollection : Collection<int, ProfileAvatar>;
