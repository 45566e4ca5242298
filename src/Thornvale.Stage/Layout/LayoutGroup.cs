namespace Thornvale.Stage;

/// <summary>Places the active children. Each keeps its own size unless a LayoutElement or the group's settings say otherwise.</summary>
public abstract class LayoutGroup : Arranger, IContentSize
{
    private protected readonly List<SceneObject> Items = [];

    public Sides Padding { get; set; }
    /// <summary>Where the children stand when there is room left.</summary>
    public Align Align { get; set; } = Align.TopLeft;
    /// <summary>The last child comes first.</summary>
    public bool Reverse { get; set; }

    public abstract float ContentSize(int axis);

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
