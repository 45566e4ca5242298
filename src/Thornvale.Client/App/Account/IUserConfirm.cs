namespace Thornvale.Client.App;

public enum UserConfirmQuestion { USE_EXISTING_FB_ACCOUNT, USE_EXISTING_SOCIAL_ACCOUNT, DISCARD_ACCOUNT }

/// <summary>Asks the player on behalf of his account. The screen that starts a change of the account brings it.</summary>
public interface IUserConfirm
{
    Task<bool> GetAnswer(UserConfirmQuestion question, CancellationToken token);
}
