namespace Thornvale.Stage;

/// <summary>The running tweens of one game.</summary>
public sealed class Tweens
{
    [ThreadStatic] static Tweens? _ofThread;
    readonly List<Tween> _list = [];
    readonly Action<Exception, object?> _onError;

    internal Tweens(Action<Exception, object?> onError)
    {
        _onError = onError;
        _ofThread = this;
    }

    /// <summary>Those of the game whose loop runs; before the first frame, of the game that this thread made last.</summary>
    public static Tweens Current =>
        (SynchronizationContext.Current as MainLoop)?.Tweens ?? _ofThread ?? throw new InvalidOperationException("tweens start on the main loop");

    public int Count => _list.Count;

    /// <summary>Ends every tween that changes this target or has this id, also inside sequences.</summary>
    public void Kill(object targetOrId, bool complete = false)
    {
        for (int i = 0, n = _list.Count; i < n; i++) if (IsFree(_list[i])) _list[i].KillOf(targetOrId, complete);
    }

    /// <summary>Whether a tween runs that will end, or that somebody waits for: then game time has to pass.</summary>
    internal bool Busy
    {
        get
        {
            foreach (var tween in _list) if (IsFree(tween) && (!tween.Endless || tween.IsAwaited)) return true;
            return false;
        }
    }

    internal void Add(Tween tween)
    {
        if (tween.Listed) return;
        tween.Listed = true;
        _list.Add(tween);
    }

    static bool IsFree(Tween tween) => tween.Running && tween.Owner == null;

    internal void Run(float delta, float realDelta)
    {
        int n = _list.Count, kept = 0;
        for (int i = 0; i < n; i++)
        {
            if (!IsFree(_list[i])) continue;
            try { _list[i].Advance(delta, realDelta); }
            catch (Exception e)
            {
                _onError(e, _list[i].Target);
                _list[i].End();
            }
        }
        for (int i = 0; i < _list.Count; i++)
        {
            var tween = _list[i];
            if (IsFree(tween)) _list[kept++] = tween;
            else tween.Listed = false;
        }
        _list.RemoveRange(kept, _list.Count - kept);
    }
}
