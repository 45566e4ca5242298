namespace Thornvale.Client.Analytics;

/// <summary>
/// Compares the player's state after each reply with what it was before, and reports the differences. Another account starts
/// it anew: its purse is no prize.
/// </summary>
public abstract class ChangeAnalyticsService(SignalBus signalBus) : IDisposable
{
    readonly List<IDisposable> _subscriptions = [];
    bool _remembers;

    /// <summary>From now on. What is there already counts as known.</summary>
    public virtual void Initialize()
    {
        Dispose();
        Remember();
        _remembers = true;
        Listen();
    }

    public void Dispose()
    {
        foreach (var subscription in _subscriptions) subscription.Dispose();
        _subscriptions.Clear();
    }

    /// <summary>Keeps copies of the numbers: the next reply may change or replace the records.</summary>
    protected abstract void Remember();

    /// <summary>Reports what has changed, and remembers it.</summary>
    /// <param name="command">The route of the reply.</param>
    protected abstract void Report(string command);

    /// <summary>What the crash log should say of it after a failure.</summary>
    protected virtual string? Known => null;

    protected void Listen()
    {
        _subscriptions.Add(signalBus.Subscribe<OnGamestateChangedSignal>(OnGamestateChanged));
        _subscriptions.Add(signalBus.Subscribe<OnAccountChangedSignal>(() => _remembers = false));
    }

    void OnGamestateChanged(OnGamestateChangedSignal signal)
    {
        try
        {
            if (_remembers) Report(signal.Message);
            else Remember();
            _remembers = true;
        }
        catch (Exception e) // who asked the server must not notice
        {
            if (Known is { } known) CrashlyticsLogger.CrashlyticsLog(known);
            CrashlyticsLogger.CrashlyticsLogException(e);
        }
    }
}
