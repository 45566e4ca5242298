/*
 * Places children one after another along the Main axis that the subclass names, and each by
 * itself across it. Measure adds up preferred sizes to tell the content size, while Arrange hands
 * out the room the group really has. Both start with Gather, and PlaceAlong works out all sizes
 * and totals before it moves the first child.
 */
namespace Thornvale.Stage;

/// <summary>The children in one line.</summary>
public abstract class LineGroup : LayoutGroup
{
    readonly List<LayoutSize> _sizes = [];

    public float Spacing { get; set { field = value; Touch(); } }
    /// <summary>The children share the whole length in equal parts.</summary>
    public bool Expand { get; set { field = value; Touch(); } }
    /// <summary>The children fill the group across the line.</summary>
    public bool Stretch { get; set { field = value; Touch(); } }

    private protected abstract int Main { get; }

    private protected override float Measure(int axis)
    {
        Gather();
        float along = 0, across = 0;
        for (int i = 0; i < Items.Count; i++)
        {
            float size = LayoutSize.Of(Items[i], axis).Preferred;
            along += size;
            // A child anchored to both sides takes its size across from the group, so it must not
            // help to decide that size.
            across = Math.Max(across, IsAnchoredAcross(Items[i].Rect, axis) ? 0 : size);
        }
        return Padding.Along(axis) + (axis == Main ? along + Gaps : across);
    }

    float Gaps => Spacing * Math.Max(0, Items.Count - 1);

    internal override void Arrange(int axis)
    {
        Gather();
        if (axis == Main) PlaceAlong(axis); else PlaceAcross(axis);
    }

    void PlaceAlong(int axis)
    {
        float room = Rect.Size.At(axis) - Padding.Along(axis) - Gaps, wanted = 0, least = 0, flexible = 0;
        _sizes.Clear();
        for (int i = 0; i < Items.Count; i++)
        {
            var size = LayoutSize.Of(Items[i], axis);
            _sizes.Add(size);
            wanted += size.Preferred;
            least += size.Min;
            flexible += size.Flexible;
        }
        // Too little room takes from each what it can give; room that is left goes to the flexible ones.
        float shrink = room < wanted && wanted > least ? Math.Min(1, (wanted - room) / (wanted - least)) : 0;
        // With 60 left over and flexible shares of 1 and 2, one share is worth 20, so the children
        // grow by 20 and 40.
        float grow = flexible > 0 ? Math.Max(0, room - wanted) / flexible : 0;
        float free = Expand || flexible > 0 ? 0 : Math.Max(0, room - wanted);
        float at = (axis == 0 ? Padding.Left : Padding.Top) + free * Lead(axis);
        for (int i = 0; i < Items.Count; i++)
        {
            var s = _sizes[i];
            // Two children that prefer 100, with a Min of 50 and 100, in a room of 175: shrink is
            // 25 / 50 = .5, which gives 75 and 100.
            float size = Expand ? room / Items.Count : s.Preferred - (s.Preferred - s.Min) * shrink + s.Flexible * grow;
            Items[i].Rect.Place(axis, at, size);
            at += size + Spacing;
        }
    }

    void PlaceAcross(int axis)
    {
        float room = Rect.Size.At(axis) - Padding.Along(axis), start = axis == 0 ? Padding.Left : Padding.Top;
        for (int i = 0; i < Items.Count; i++)
        {
            var rect = Items[i].Rect;
            if (!Stretch && IsAnchoredAcross(rect, axis)) continue;
            var wanted = LayoutSize.Of(Items[i], axis);
            // A child is cut to the room but not below its Min; room - size is then negative, and
            // Lead decides on which side it sticks out.
            float size = Stretch || wanted.Flexible > 0 ? room : Math.Min(wanted.Preferred, Math.Max(room, wanted.Min));
            rect.Place(axis, start + (room - size) * Lead(axis), size);
        }
    }

    /// <summary>"wide" children follow the group by their anchors.</summary>
    static bool IsAnchoredAcross(RectTransform rect, int axis) => rect.AnchorMin.At(axis) != rect.AnchorMax.At(axis);
}
