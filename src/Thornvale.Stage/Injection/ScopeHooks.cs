namespace Thornvale.Stage;

/// <summary>A service that wants a call once, after it was made.</summary>
public interface IInitialize { void Initialize(); }

/// <summary>A service that wants a call each frame.</summary>
public interface ITick { void Tick(float dt); }

/// <summary>The life-cycle callbacks of what one scope made, in the order it was made.</summary>
public sealed class ScopeHooks : IUpdate
{
    readonly List<IInitialize> _new = new();
    readonly List<ITick> _ticks = new();

    internal void Add(object service)
    {
        if (service is IInitialize i) _new.Add(i);
        if (service is ITick t) _ticks.Add(t);
    }

    internal void Initialize()
    {
        for (int i = 0; i < _new.Count; i++) _new[i].Initialize(); // one may resolve another, which then joins the list
        _new.Clear();
    }

    void IUpdate.Update(float dt)
    {
        if (_new.Count > 0) Initialize();
        for (int i = 0; i < _ticks.Count; i++) _ticks[i].Tick(dt);
    }
}
