namespace Thornvale.Client.Services.Sharing;

/// <summary>Desktops have no common way to send a text to somebody, but all have a clipboard.</summary>
public sealed class DefaultShareService(LocalizationManager localizationManager, Game game) : IShareService
{
    public Task ShareText(string titleID, string messageID, params object[] messageIDParameters)
    {
        var message = localizationManager.GetText(messageID, messageIDParameters);
        game.Clipboard.Text = message;
        game.Log.Info($"[ShareService] title: {localizationManager.GetText(titleID)}, message: {message} copied to clipboard");
        return Task.CompletedTask;
    }
}
