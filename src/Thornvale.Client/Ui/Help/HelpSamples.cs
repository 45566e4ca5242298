using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Client.Ui.Help;

[GallerySamples]
static class HelpSamples
{
    public static WebViewHelpPanel Help(WebViewHelpPanel panel, WebViewHelpLinksData links)
    {
        panel.Setup($"{WebViewHelpContent.HOW_TO_PLAY}", links.GetAddress(WebViewHelpContent.HOW_TO_PLAY));
        return panel;
    }
}
