using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Panels;

/// <summary>Keeps the player's hands off. The layer is the "ProcessingLayer".</summary>
public static class ProcessingPanelHelper
{
    /// <summary>Until the request has ended, well or badly, and all others that have begun meanwhile, inside it or beside it.</summary>
    public static async Task<T> During<T>(ExclusivePanelManager layer, Func<Task<T>> request, bool fade = true, ProcessingPanel.AnimationType animation = default)
    {
        if (layer.TargetPanel is not ProcessingPanel panel) layer.SwitchTo(panel = new() { Fade = fade, Animation = animation }).Forget();
        panel.Requests++;
        try { return await request(); }
        finally
        {
            if (--panel.Requests == 0 && layer.TargetPanel == panel) layer.SwitchTo(null).Forget();
        }
    }
}
