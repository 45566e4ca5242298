using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Panels;

/// <summary>Keeps the player's hands off while the server thinks: a button takes no second click while its action runs, but all others do.</summary>
public sealed class ProcessingPanelHelper([Inject("ProcessingLayer")] ExclusivePanelManager layer)
{
    /// <summary>Until the request has ended, well or badly, and all others that have begun meanwhile, inside it or beside it.</summary>
    /// <param name="request">Never waits for the player, who could not answer.</param>
    public async Task<T> During<T>(Func<Task<T>> request, ProcessingPanel.AnimationType animation = default)
    {
        if (layer.TargetPanel is not ProcessingPanel panel) layer.SwitchTo(panel = new() { Fade = true, Animation = animation }).Forget();
        panel.Requests++;
        try { return await request(); }
        finally
        {
            if (--panel.Requests == 0 && layer.TargetPanel == panel) layer.SwitchTo(null).Forget();
        }
    }

    /// <summary>Gives him his hands back, whatever still runs.</summary>
    public void Clear() => layer.SwitchTo(null).Forget();
}
