namespace Thornvale.Stage;

/// <summary>The life-cycle callbacks of what one scope made, in the order it was made.</summary>
sealed class ScopeHooks(Game game) : IUpdate
{
    readonly List<IInitialize> _new = new();
    readonly List<ITick> _ticks = new();

    public void Add(object service)
    {
        if (service is IInitialize i) _new.Add(i);
        if (service is ITick t) _ticks.Add(t);
    }

    public void Initialize()
    {
        for (int i = 0; i < _new.Count; i++) // one may ask for another, which then joins the list
            try { _new[i].Initialize(); } catch (Exception e) { game.Report(e, _new[i]); }
        _new.Clear();
    }

    public void Update(float dt)
    {
        if (_new.Count > 0) Initialize();
        for (int i = 0; i < _ticks.Count; i++)
            try { _ticks[i].Tick(dt); } catch (Exception e) { game.Report(e, _ticks[i]); }
    }
}
