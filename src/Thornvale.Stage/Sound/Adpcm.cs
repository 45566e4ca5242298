using System.Buffers.Binary;

namespace Thornvale.Stage;

/// <summary>
/// Sound in a quarter of its size: each sample is four bits, the step from a guess in units that grow and shrink with the sound
/// (the well-known IMA steps). Channels alternate. Before the samples stand the first guess of each channel and its unit: a loop may
/// begin in the middle of a tone.
/// </summary>
public static class Adpcm
{
    static readonly int[] Steps =
    [
        7, 8, 9, 10, 11, 12, 13, 14, 16, 17, 19, 21, 23, 25, 28, 31, 34, 37, 41, 45, 50, 55, 60, 66, 73, 80, 88, 97, 107, 118, 130, 143, 157, 173, 190, 209, 230, 253, 279, 307, 337, 371, 408, 449,
        494, 544, 598, 658, 724, 796, 876, 963, 1060, 1166, 1282, 1411, 1552, 1707, 1878, 2066, 2272, 2499, 2749, 3024, 3327, 3660, 4026, 4428, 4871, 5358, 5894, 6484, 7132, 7845, 8630, 9493, 10442,
        11487, 12635, 13899, 15289, 16818, 18500, 20350, 22385, 24623, 27086, 29794, 32767,
    ];
    static readonly int[] Next = [-1, -1, -1, -1, 2, 4, 6, 8];

    const int Head = 3;

    public static byte[] Encode(ReadOnlySpan<short> samples, int channels)
    {
        int start = Head * channels;
        var bytes = new byte[start + (samples.Length + 1) / 2];
        Span<State> states = stackalloc State[channels];
        for (int c = 0; c < channels && c < samples.Length; c++)
        {
            states[c] = new() { Value = samples[c], Index = Unit(samples, c, channels) };
            BinaryPrimitives.WriteInt16LittleEndian(bytes.AsSpan(c * Head), samples[c]);
            bytes[c * Head + 2] = (byte)states[c].Index;
        }
        for (int i = 0; i < samples.Length; i++)
        {
            ref var state = ref states[i % channels];
            int difference = samples[i] - state.Value, step = Steps[state.Index], code = difference < 0 ? 8 : 0;
            difference = Math.Abs(difference);
            for (int bit = 4; bit > 0; bit >>= 1, step >>= 1)
                if (difference >= step) (code, difference) = (code | bit, difference - step);
            state.Take(code);
            bytes[start + i / 2] |= (byte)(i % 2 == 0 ? code : code << 4);
        }
        return bytes;
    }

    public static short[] Decode(ReadOnlySpan<byte> bytes, int channels, int count)
    {
        var samples = new short[count];
        Span<State> states = stackalloc State[channels];
        for (int c = 0; c < channels; c++) states[c] = new() { Value = BinaryPrimitives.ReadInt16LittleEndian(bytes[(c * Head)..]), Index = Math.Min(bytes[c * Head + 2], Steps.Length - 1) };
        bytes = bytes[(Head * channels)..];
        for (int i = 0; i < count; i++) samples[i] = states[i % channels].Take(i % 2 == 0 ? bytes[i / 2] & 15 : bytes[i / 2] >> 4);
        return samples;
    }

    /// <summary>A unit that fits how the sound moves at its beginning.</summary>
    static int Unit(ReadOnlySpan<short> samples, int channel, int channels)
    {
        int largest = 0;
        for (int i = channel + channels; i < Math.Min(samples.Length, 32 * channels); i += channels) largest = Math.Max(largest, Math.Abs(samples[i] - samples[i - channels]));
        int index = Array.FindIndex(Steps, s => s * 2 > largest);
        return index < 0 ? Steps.Length - 1 : index;
    }

    struct State
    {
        public int Value, Index;

        public short Take(int code)
        {
            int step = Steps[Index], change = step >> 3;
            if ((code & 4) != 0) change += step;
            if ((code & 2) != 0) change += step >> 1;
            if ((code & 1) != 0) change += step >> 2;
            Value = Math.Clamp(Value + ((code & 8) != 0 ? -change : change), short.MinValue, short.MaxValue);
            Index = Math.Clamp(Index + Next[code & 7], 0, Steps.Length - 1);
            return (short)Value;
        }
    }
}
