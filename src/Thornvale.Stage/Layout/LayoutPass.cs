namespace Thornvale.Stage;

/// <summary>
/// Runs groups, fitters and ratios before each frame is drawn, but only those in which something has changed. What they
/// change themselves is looked at once more in the next frame.
/// </summary>
sealed class LayoutPass(Game game)
{
    readonly List<Arranger> _arrangers = [], _changed = [];
    int _fonts;

    public void Add(Arranger a) => _arrangers.Add(a);
    public void Remove(Arranger a) => _arrangers.Remove(a);

    public void Run()
    {
        bool all = _fonts != game.Fonts.Version; // every text has another size
        _fonts = game.Fonts.Version;
        for (int i = 0; i < _arrangers.Count; i++) if (all || _arrangers[i].IsStale) _changed.Add(_arrangers[i]);
        for (int i = 0; i < game.Scenes.Count; i++) game.Scenes[i].Root.Settle();
        Arrange();
    }

    /// <summary>
    /// Only what decides about this object: the arrangers around it, without a gap, and all below. Those that are about to awake
    /// count too, so that a screen can ask while it builds itself.
    /// </summary>
    public void Run(SceneObject o)
    {
        while (o.Parent is { } parent && parent.Get<Arranger>() != null) o = parent;
        _changed.AddRange(o.GetAllInChildren<Arranger>().Where(a => a.Enabled && a.IsStale));
        o.Settle();
        Arrange();
    }

    /// <summary>Parents before children, and an object's own size before its group shares it out; first all widths, then all heights.</summary>
    void Arrange()
    {
        if (_changed.Count == 0) return;
        foreach (var arranger in _changed)
        {
            arranger.Forget();
            arranger.Depth = 0;
            for (var o = arranger.Object; o != null; o = o.Parent) arranger.Depth++;
        }
        _changed.Sort(static (a, b) => (a.Depth, a is LayoutGroup).CompareTo((b.Depth, b is LayoutGroup)));
        for (int axis = 0; axis < 2; axis++)
            foreach (var arranger in _changed)
                try { arranger.Arrange(axis); } catch (Exception e) { game.Report(e, arranger); }
        _changed.Clear();
    }
}
