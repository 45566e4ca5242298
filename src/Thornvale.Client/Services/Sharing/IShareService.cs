namespace Thornvale.Client.Services.Sharing;

/// <summary>Hands a text to the player, so that he can send it to his friends.</summary>
public interface IShareService
{
    /// <param name="titleID">The key of its title.</param>
    /// <param name="messageID">The key of the text itself.</param>
    Task ShareText(string titleID, string messageID, params object[] messageIDParameters);
}
