using Thornvale.Client.Contracts.Help;

namespace Thornvale.Arena.Pvp;

/// <summary>The arena is closed for everybody for a while.</summary>
public sealed class LockedPvp(WebContent help)
{
    public WebContent Help { get; } = help.SetTargetContent(WebViewHelpContent.PVP_ARENA);
}
