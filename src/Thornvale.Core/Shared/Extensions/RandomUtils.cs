namespace Thornvale.Core.Shared;

public static class RandomUtils
{
    /// <summary>
    /// Distinct numbers from <paramref name="from"/> up to but excluding <paramref name="to"/>,
    /// in ascending order. Every choice is equally likely.
    /// </summary>
    public static List<int> SortedSample(int from, int to, int sampleCount)
    {
        var sample = new List<int>();
        for (var candidate = from; candidate < to && sample.Count < sampleCount; candidate++)
            if (Random.Shared.NextDouble() * (to - candidate) < sampleCount - sample.Count) sample.Add(candidate);
        return sample;
    }

    /// <summary>
    /// Numbers below <paramref name="to"/> that are at least <paramref name="minDistance"/> apart;
    /// fewer than asked for where the range is too short.
    /// </summary>
    public static List<int> GenerateRandomNumbers(int from, int to, int count, int minDistance, bool sorted)
    {
        var gap = minDistance - 1;
        var numbers = SortedSample(from, to - (count - 1) * gap, count);
        for (var i = 0; i < numbers.Count; i++) numbers[i] += i * gap;
        if (!sorted) numbers.Shuffle();
        return numbers;
    }
}
