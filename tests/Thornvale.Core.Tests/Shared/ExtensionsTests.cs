using Thornvale.Core.Shared;

namespace Thornvale.Core.Tests.Shared;

public sealed class ExtensionsTests
{
    [Fact]
    public void Collections_turn_and_print()
    {
        int[] array = [1, 2, 3];
        array.ShiftLeft();
        Assert.Equal([2, 3, 1], array);
        array.ShiftRight();
        Assert.Equal([1, 2, 3], array);

        Assert.Equal("{'1', '2'}", new[] { 1, 2 }.ToPrettyString());
        Assert.Equal("{'a': '1'}", new Dictionary<string, int> { ["a"] = 1 }.ToPrettyString());
    }
}
