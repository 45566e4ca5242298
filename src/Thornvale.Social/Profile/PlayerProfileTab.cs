namespace Thornvale.Social.Profile;

/// <summary>The tabs of the profile, in their order. The last one is for developers.</summary>
public enum PlayerProfileTab { INFO, REFERRALS, SETTINGS, COMMUNITY, ACCOUNT, DEBUG_LOGOUT }
