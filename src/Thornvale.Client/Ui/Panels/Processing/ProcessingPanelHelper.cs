using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Panels;

/// <summary>
/// Keeps the player's hands off. The layer is the "ProcessingLayer". Let <see cref="During{T}"/>
/// take it away again; who starts a panel by hand stops it in a finally.
/// </summary>
public static class ProcessingPanelHelper
{
    /// <summary>Until the request has ended, well or badly.</summary>
    public static async Task<T> During<T>(ExclusivePanelManager layer, Func<Task<T>> request, bool fade = true, ProcessingPanel.AnimationType animation = default)
    {
        layer.SwitchTo(new ProcessingPanel { Fade = fade, Animation = animation }).Forget();
        try { return await request(); }
        finally { Stop(layer).Forget(); }
    }

    public static Task StartPayment(ExclusivePanelManager layer) => layer.SwitchTo(new ProcessingPanel { Animation = ProcessingPanel.AnimationType.TRANSACTION });
    public static Task Stop(ExclusivePanelManager layer) => layer.SwitchTo(null);
}
