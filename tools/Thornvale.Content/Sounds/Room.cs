namespace Thornvale.Content.Sounds;

/// <summary>Echoes of unequal lengths that feed each other: a wooden hall with curtains.</summary>
sealed class Room
{
    static readonly int[] Steps = [1051, 1237, 1453, 1669, 1901, 2203];
    readonly float[][] _lines = [.. Steps.Select(s => new float[s])];
    readonly int[] _at = new int[Steps.Length];
    readonly float[] _dull = new float[Steps.Length];
    readonly float[] _back;

    /// <param name="seconds">Until an echo has fallen by 60 decibel.</param>
    public Room(float seconds) => _back = [.. Steps.Select(s => MathF.Pow(.001f, s / (seconds * Recording.Rate)))];

    public (float Left, float Right) Hear(float left, float right, out (float Left, float Right) wet)
    {
        Span<float> heard = stackalloc float[Steps.Length];
        float sum = 0;
        for (int i = 0; i < heard.Length; i++) sum += heard[i] = _lines[i][_at[i]];
        wet = (heard[0] - heard[2] + heard[4], heard[1] - heard[3] + heard[5]);
        for (int i = 0; i < heard.Length; i++)
        {
            float back = (heard[i] - sum * 2 / Steps.Length) * _back[i];
            _dull[i] += (back - _dull[i]) * .62f; // curtains take the high tones
            _lines[i][_at[i]] = _dull[i] + (i % 2 == 0 ? left : right) * .3f;
            _at[i] = (_at[i] + 1) % _lines[i].Length;
        }
        return (left, right);
    }
}
