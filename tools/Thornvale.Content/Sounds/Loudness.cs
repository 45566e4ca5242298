namespace Thornvale.Content.Sounds;

/// <summary>How loud a sound seems: its strongest moments, without the deep tones that ears hardly hear.</summary>
public static class Loudness
{
    /// <summary>Moments that ears take together: a fifth of a second. What is shorter seems softer.</summary>
    const int Least = 4;

    /// <summary>Decibel below full scale.</summary>
    public static float Of(Recording sound) => Of(sound.Left, sound.Right);

    public static float Of(ReadOnlySpan<float> left, ReadOnlySpan<float> right)
    {
        const int window = Recording.Rate / 20;
        var moments = new List<float>();
        float deepLeft = 0, deepRight = 0, sum = 0;
        for (int s = 0; s < left.Length; s++)
        {
            deepLeft += (left[s] - deepLeft) * .02f;
            deepRight += (right[s] - deepRight) * .02f;
            float l = left[s] - deepLeft, r = right[s] - deepRight;
            sum += (l * l + r * r) / 2;
            if (s % window != window - 1 && s != left.Length - 1) continue;
            moments.Add(sum / window);
            sum = 0;
        }
        // Of music the loudest tenth counts. How long a sound rings on must not matter.
        int count = Math.Max(Least, moments.Count / 10);
        float loud = moments.OrderDescending().Take(count).Sum() / count;
        return 10 * MathF.Log10(MathF.Max(loud, 1e-9f));
    }
}
