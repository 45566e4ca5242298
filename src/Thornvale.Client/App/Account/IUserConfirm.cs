namespace Thornvale.Client.App;

public enum UserConfirmQuestion { USE_EXISTING_FB_ACCOUNT, USE_EXISTING_SOCIAL_ACCOUNT, DISCARD_ACCOUNT }

public enum UserInformation { NEED_LOGIN_TO_GAME_CENTER_IN_SETTINGS }

/// <summary>Asks the player on behalf of his account. The screen that starts a change of the account brings it.</summary>
public interface IUserConfirm
{
    Task<bool> GetAnswer(UserConfirmQuestion question, CancellationToken token);
    Task ShowInformation(UserInformation information, CancellationToken token);
}
