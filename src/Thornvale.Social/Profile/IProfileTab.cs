namespace Thornvale.Social.Profile;

/// <summary>What a tab of the profile shows.</summary>
public interface IProfileTab
{
    PlayerProfileTab Tab { get; }
}
