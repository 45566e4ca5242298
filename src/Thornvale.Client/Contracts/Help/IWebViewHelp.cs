namespace Thornvale.Client.Contracts.Help;

/// <summary>The pages that explain the game, registered under "WebViewHelp".</summary>
public interface IWebViewHelp
{
    void OpenHowToPlay();
}
