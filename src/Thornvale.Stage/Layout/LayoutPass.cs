namespace Thornvale.Stage;

/// <summary>
/// Runs all groups, fitters and ratios. It happens in every frame, and a value that is already right changes nothing,
/// so there are no dirty flags to forget.
/// </summary>
sealed class LayoutPass
{
    readonly List<Arranger> _arrangers = [];
    readonly Action<Exception, object?> _onError;

    public LayoutPass(Action<Exception, object?> onError) => _onError = onError;

    public void Add(Arranger a) => _arrangers.Add(a);
    public void Remove(Arranger a) => _arrangers.Remove(a);
    public void Run() => Run(_arrangers);

    void Run(List<Arranger> arrangers)
    {
        bool sorted = true;
        for (int i = 0, last = 0; i < arrangers.Count; i++)
        {
            int depth = 0;
            for (var o = arrangers[i].Object; o != null; o = o.Parent) depth++;
            arrangers[i].Depth = depth;
            sorted &= depth >= last;
            last = depth;
        }
        if (!sorted) arrangers.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        for (int axis = 0; axis < 2; axis++)
            for (int i = 0; i < arrangers.Count; i++)
                try { arrangers[i].Arrange(axis); } catch (Exception e) { _onError(e, arrangers[i]); }
    }

    /// <summary>Only what decides about this object: the arrangers around it, without a gap, and all below.</summary>
    public void Run(SceneObject o)
    {
        while (o.Parent is { } parent && parent.Get<Arranger>() != null) o = parent;
        var some = o.GetAllInChildren<Arranger>();
        some.RemoveAll(static a => !a.ActiveAndEnabled);
        Run(some);
    }
}

public static class LayoutNowExtension
{
    /// <summary>Brings sizes and places up to date at once, for code that needs them before the frame is drawn.</summary>
    public static void LayoutNow(this SceneObject o) => o.Scene?.Game.LayoutPass.Run(o);
}
