using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Panels;

/// <summary>Keeps the player's hands off while the server thinks: a button takes no second click while its action runs, but all others do.</summary>
public sealed class ProcessingPanelHelper
{
    readonly ExclusivePanelManager _layer;

    public ProcessingPanelHelper([Inject("ProcessingLayer")] ExclusivePanelManager layer, SignalBus signals)
    {
        _layer = layer;
        signals.Subscribe<OnDecisionSentSignal>(sent => Await(sent.Answer).Forget());
    }

    /// <summary>For more than one request: until all has ended, well or badly, and whatever else has begun meanwhile.</summary>
    /// <param name="work">Never waits for the player, who could not answer.</param>
    public async Task<T> During<T>(Func<Task<T>> work, ProcessingPanel.AnimationType animation = default)
    {
        using var wait = Begin(animation);
        return await work();
    }

    async Task Await(Task answer)
    {
        using var wait = Begin();
        await answer;
    }

    GenericDisposable Begin(ProcessingPanel.AnimationType animation = default)
    {
        if (_layer.TargetPanel is not ProcessingPanel panel) _layer.SwitchTo(panel = new() { Fade = true, Animation = animation }).Forget();
        panel.Requests++;
        return new(() =>
        {
            if (--panel.Requests == 0 && _layer.TargetPanel == panel) _layer.SwitchTo(null).Forget();
        });
    }

    /// <summary>Gives him his hands back, whatever still runs.</summary>
    public void Clear() => _layer.SwitchTo(null).Forget();
}
