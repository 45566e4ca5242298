using Thornvale.Client.Contracts.Help;

namespace Thornvale.Client.Ui.Help;

/// <summary>The button with which a screen offers its page of the help.</summary>
public sealed class WebContent(WebViewHelp help)
{
    public enum WebHelpType { DEFAULT, WINDOW }

    WebViewHelpContent _content;
    WebHelpType _type;

    public WebContent SetTargetContent(WebViewHelpContent content)
    {
        _content = content;
        return this;
    }

    public void SetWebHelpType(WebHelpType type) => _type = type;

    public void OpenWebHelp()
    {
        if (_content == WebViewHelpContent.UNDEFINED) return;
        if (_type == WebHelpType.WINDOW) help.OpenHelpAsWindow(_content);
        else help.OpenHelp(_content);
    }
}
