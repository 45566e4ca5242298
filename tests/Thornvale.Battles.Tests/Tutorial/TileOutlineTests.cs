using System.Numerics;
using Thornvale.Battles.Tutorial;

namespace Thornvale.Battles.Tests.Tutorial;

public sealed class TileOutlineTests
{
    [Fact]
    public void The_line_around_tiles_turns_at_each_corner()
    {
        var corners = TileOutline.Corners([new(3, 1), new(2, 2), new(3, 2), new(4, 2)]);
        Assert.Equal([new Vector2(3, 1), new(4, 1), new(4, 2), new(5, 2), new(5, 3), new(2, 3), new(2, 2), new(3, 2)], corners);
    }
}
