namespace Thornvale.Stage;

/// <summary>Places the active children. Each keeps its own size unless a LayoutElement or the group's settings say otherwise.</summary>
public abstract class LayoutGroup : Arranger, IContentSize
{
    private protected readonly List<SceneObject> Items = [];
    float _width = float.NaN, _height = float.NaN;

    public Sides Padding { get; set { field = value; Touch(); } }
    /// <summary>Where the children stand when there is room left.</summary>
    public Align Align { get; set { field = value; Touch(); } } = Align.TopLeft;
    /// <summary>The last child comes first.</summary>
    public bool Reverse { get; set { field = value; Touch(); } }

    /// <summary>Measured once, until something changes below.</summary>
    public float ContentSize(int axis)
    {
        ref float known = ref axis == 0 ? ref _width : ref _height;
        if (!float.IsNaN(known) && Object.Settled) return known;
        return known = Measure(axis);
    }

    internal override void Forget() => _width = _height = float.NaN;
    private protected abstract float Measure(int axis);

    private protected void Gather()
    {
        Items.Clear();
        var children = Object.ChildList;
        for (int i = 0; i < children.Count; i++)
            if (children[i].ActiveSelf && children[i].Get<LayoutElement>() is not { Ignore: true }) Items.Add(children[i]);
        if (Reverse) Items.Reverse();
    }

    /// <summary>The part of the free room that lies before the content: at its left, or above it.</summary>
    private protected float Lead(int axis) => axis == 0 ? Align.Anchor().X : 1 - Align.Anchor().Y;
}
