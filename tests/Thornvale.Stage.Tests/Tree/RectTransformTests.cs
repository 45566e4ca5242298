using System.Numerics;

namespace Thornvale.Stage.Tests;

public class RectTransformTests
{
    readonly SceneObject _parent = new("parent");

    public RectTransformTests()
    {
        _parent.Rect.Pivot = Vector2.Zero;
        _parent.Rect.SizeDelta = new(400, 200);
        _parent.Rect.AnchoredPosition = new(1000, 500);
    }

    [Theory]
    //            anchors      pivot    place     size      lower left  upper right, in the parent
    [InlineData(0, 0, 0, 0, 0, 0, 10, 20, 30, 40, 10, 20, 40, 60)]
    [InlineData(1, 1, 1, 1, 1, 1, -10, -20, 30, 40, 360, 140, 390, 180)]
    [InlineData(.5, .5, .5, .5, .5, .5, 0, 0, 100, 50, 150, 75, 250, 125)]
    [InlineData(0, 0, 1, 1, .5, .5, 0, 0, -20, -20, 10, 10, 390, 190)]
    [InlineData(0, 1, 1, 1, .5, 1, 5, -8, 0, 50, 5, 142, 405, 192)]
    public void Anchors_pivot_and_size_place_a_rectangle(float ax, float ay, float bx, float by, float px, float py, float x, float y, float w, float h,
        float left, float bottom, float right, float top)
    {
        var r = new SceneObject("o", _parent).Rect;
        (r.AnchorMin, r.AnchorMax, r.Pivot, r.AnchoredPosition, r.SizeDelta) = (new(ax, ay), new(bx, by), new(px, py), new(x, y), new(w, h));
        var (min, _, max, _) = r.WorldCorners;
        Assert.Equal(new Vector2(1000 + left, 500 + bottom), min);
        Assert.Equal(new Vector2(1000 + right, 500 + top), max);
        Assert.Equal(new Vector2(left, bottom) - r.AnchorMin * _parent.Rect.Size, r.OffsetMin);

        // The offsets say the same as position and size.
        var (offsetMin, offsetMax, size, position) = (r.OffsetMin, r.OffsetMax, r.SizeDelta, r.AnchoredPosition);
        (r.SizeDelta, r.AnchoredPosition) = (new(7), new(9));
        (r.OffsetMin, r.OffsetMax) = (offsetMin, offsetMax);
        Assert.Equal(size, r.SizeDelta);
        Assert.Equal(position, r.AnchoredPosition);
    }

    [Fact]
    public void Scale_and_turn_reach_everything_below()
    {
        var child = _parent.At("child", 100, 50, 10, 10);
        _parent.Rect.Scale = new(2);
        _parent.Rect.Rotation = 90;
        Near(new(900, 700), child.Rect.Position);
        Near(new(880, 720), child.Rect.ToWorld(new(10, 10)));
        Near(new(10, 10), child.Rect.ToLocal(new(880, 720)));
        child.Rect.Position = new(1000, 500);
        Near(Vector2.Zero, child.Rect.AnchoredPosition);
    }

    [Fact]
    public void Moving_to_another_parent_can_keep_the_place()
    {
        var child = _parent.At("child", 100, 50, 10, 10);
        var other = new SceneObject("other");
        other.Rect.Scale = new(.5f);
        child.SetParent(other, keepWorld: true);
        Near(new(1100, 550), child.Rect.Position);
        var place = child.Rect.AnchoredPosition;
        child.SetParent(_parent);
        Assert.Equal(place, child.Rect.AnchoredPosition);
    }

    static void Near(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < .01f, $"{actual} instead of {expected}");
}
