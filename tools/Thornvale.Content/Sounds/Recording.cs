namespace Thornvale.Content.Sounds;

/// <summary>Stereo samples while they are worked on. A loop has a fixed length, and what rings on goes over into its beginning.</summary>
public sealed class Recording
{
    public const int Rate = 32000;
    readonly bool _loop;
    float[] _left, _right;

    public Recording(float? loop = null)
    {
        _loop = loop != null;
        _left = new float[(int)((loop ?? 0) * Rate)];
        _right = new float[_left.Length];
    }

    public int Length => _left.Length;
    public ReadOnlySpan<float> Left => _left;
    public ReadOnlySpan<float> Right => _right;

    public void Add(int at, ReadOnlySpan<float> left, ReadOnlySpan<float> right, float leftVolume, float rightVolume)
    {
        if (!_loop) Reach(at + left.Length);
        for (int done = 0; done < left.Length;)
        {
            int place = _loop ? (at + done) % Length : at + done, count = Math.Min(left.Length - done, Length - place);
            for (int s = 0; s < count; s++)
            {
                _left[place + s] += left[done + s] * leftVolume;
                _right[place + s] += right[done + s] * rightVolume;
            }
            done += count;
        }
    }

    void Reach(int length)
    {
        if (length <= Length) return;
        Array.Resize(ref _left, length);
        Array.Resize(ref _right, length);
    }

    /// <summary>The sound of a small theatre around it.</summary>
    public void AddRoom(float amount, float seconds)
    {
        if (amount <= 0) return;
        int rounds = _loop ? 2 : 1;
        if (!_loop) Reach(Length + (int)(seconds * Rate));
        var room = new Room(seconds);
        // A loop is heard twice, so that its beginning has the room of its end.
        for (int round = 0; round < rounds; round++)
            for (int s = 0; s < Length; s++)
            {
                var (left, right) = room.Hear(_left[s], _right[s], out var wet);
                if (round < rounds - 1) continue;
                _left[s] = left + wet.Left * amount;
                _right[s] = right + wet.Right * amount;
            }
    }

    /// <summary>Cuts silence off the end, brings the loudest moments to a level and rounds the peaks.</summary>
    public void Master(float decibel)
    {
        if (!_loop) Trim();
        float gain = MathF.Pow(10, (decibel - Loudness.Of(this)) / 20);
        for (int s = 0; s < Length; s++) (_left[s], _right[s]) = (Round(_left[s] * gain), Round(_right[s] * gain));
    }

    static float Round(float x) => MathF.Abs(x) < .6f ? x : MathF.CopySign(.6f + .36f * MathF.Tanh((MathF.Abs(x) - .6f) / .36f), x);

    void Trim()
    {
        float peak = Math.Max(Peak(_left), Peak(_right));
        int end = Length;
        while (end > 1 && MathF.Abs(_left[end - 1]) + MathF.Abs(_right[end - 1]) < peak * .002f) end--;
        Array.Resize(ref _left, end);
        Array.Resize(ref _right, end);
        int fade = Math.Min(end, Rate / 50);
        for (int i = 0; i < fade; i++) (_left[end - 1 - i], _right[end - 1 - i]) = (_left[end - 1 - i] * i / fade, _right[end - 1 - i] * i / fade);
    }

    static float Peak(float[] side) => side.Length == 0 ? 0 : side.Max(MathF.Abs);

    /// <summary>16-bit samples, both sides in turn, or their middle.</summary>
    public short[] ToSamples(bool stereo)
    {
        var samples = new short[stereo ? Length * 2 : Length];
        for (int s = 0; s < Length; s++)
            if (stereo) (samples[2 * s], samples[2 * s + 1]) = (Sample(_left[s]), Sample(_right[s]));
            else samples[s] = Sample((_left[s] + _right[s]) / 2);
        return samples;
    }

    static short Sample(float x) => (short)Math.Clamp(x * 32767, -32767, 32767);
}
