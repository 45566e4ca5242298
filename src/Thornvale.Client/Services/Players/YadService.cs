namespace Thornvale.Client.Services.Players;

/// <summary>Tells the server of what the player does on a screen and no other request shows, such as opening a hero's card.</summary>
public sealed class YadService(YadClientActionReportMessage yadClientActionReportMessage)
{
    /// <summary>Nobody needs to wait for it, and a lost report does no harm.</summary>
    public Task ReportAction(string action, CancellationToken cancel = default) => yadClientActionReportMessage.SendAsync(new() { Action = action }, cancel);
}
