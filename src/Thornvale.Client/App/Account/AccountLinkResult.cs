namespace Thornvale.Client.App;

public enum AccountLinkResult
{
    FAILED,
    /// <summary>The account that the player wanted back can't be had; the present one goes on.</summary>
    FAILED_TO_RESTORE,
    USER_CANCELLED,
    SUCCEEDED,
    /// <summary>Another account is played from now on.</summary>
    RESTORED_ACCOUNT,
}
