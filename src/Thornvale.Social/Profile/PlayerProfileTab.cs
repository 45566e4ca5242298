namespace Thornvale.Social.Profile;

/// <summary>The tabs of the profile, in their order.</summary>
public enum PlayerProfileTab { INFO, REFERRALS, SETTINGS, COMMUNITY, ACCOUNT }
