using Thornvale.Core.Shared;

namespace Thornvale.Core.Tests.Shared;

public sealed class ExtensionsTests
{
    [Fact]
    public void Random_numbers_keep_their_distance_and_stay_in_their_range()
    {
        for (var i = 0; i < 200; i++)
        {
            var numbers = RandomUtils.GenerateRandomNumbers(0, 10, 3, 3, sorted: true);
            Assert.Equal(3, numbers.Count);
            Assert.All(numbers, number => Assert.InRange(number, 0, 9));
            Assert.All(numbers.Zip(numbers.Skip(1)), pair => Assert.True(pair.Second - pair.First >= 3));
        }
        Assert.Equal([0, 1, 2], RandomUtils.SortedSample(0, 3, 5));
    }

    [Fact]
    public void Collections_turn_grow_and_print()
    {
        int[] array = [1, 2, 3];
        array.ShiftLeft();
        Assert.Equal([2, 3, 1], array);
        array.ShiftRight();
        Assert.Equal([1, 2, 3], array);

        List<int> list = [1, 2, 3];
        list.Resize(2, 0);
        list.Resize(4, 7);
        Assert.Equal([1, 2, 7, 7], list);

        Assert.Equal("{'1', '2'}", new[] { 1, 2 }.ToPrettyString());
        Assert.Equal("{'a': '1'}", new Dictionary<string, int> { ["a"] = 1 }.ToPrettyString());
        Assert.Equal([4, 0, 2], "4a2".ConvertToNumber<int>());
    }
}
