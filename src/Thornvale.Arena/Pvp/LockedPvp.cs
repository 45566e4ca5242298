using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Ui.Help;

namespace Thornvale.Arena.Pvp;

/// <summary>The arena is closed for everybody for a while.</summary>
public sealed class LockedPvp
{
    public LockedPvp(WebContent help)
    {
        Help = help;
        help.SetTargetContent(WebViewHelpContent.PVP_ARENA);
    }

    public WebContent Help { get; }
}
