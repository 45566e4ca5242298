using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Panels;

/// <summary>
/// Keeps the player's hands off. The layer is the "ProcessingLayer". Let <see cref="During{T}(ExclusivePanelManager, Func{Task{T}}, bool)"/>
/// take it away again; who starts a panel by hand stops it in a finally.
/// </summary>
public static class ProcessingPanelHelper
{
    /// <summary>Until the request has ended, well or badly.</summary>
    public static async Task<T> During<T>(ExclusivePanelManager layer, Func<Task<T>> request, bool fade = true)
    {
        StartDefault(layer, fade).Forget();
        try { return await request(); }
        finally { Stop(layer).Forget(); }
    }

    public static Task StartDefault(ExclusivePanelManager layer, bool fade) => layer.SwitchTo(new ProcessingPanel { Fade = fade });
    public static Task StartPayment(ExclusivePanelManager layer) => Start(layer, ProcessingPanel.AnimationType.TRANSACTION);
    public static Task Stop(ExclusivePanelManager layer) => layer.SwitchTo(null);

    static Task Start(ExclusivePanelManager layer, ProcessingPanel.AnimationType animation) => layer.SwitchTo(new ProcessingPanel { Animation = animation });
}
