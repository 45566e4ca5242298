namespace Thornvale.Stage;

/// <summary>
/// Sound in a little more than a quarter of its size. Each sample is guessed from the two before it, and four bits say how far the
/// guess is off. Blocks of 32 samples choose the way to guess and the unit of the four bits: one byte. Channels alternate by blocks.
/// </summary>
public static class Adpcm
{
    const int Block = 32, Bytes = 1 + Block / 2;

    /// <summary>What the last sample and the one before count for, in 64ths: silence and noise, slopes, and ever purer tones.</summary>
    static readonly (int Last, int Before)[] Guesses = [(0, 0), (60, 0), (98, -55), (115, -52), (122, -60), (125, -62), (126, -63), (127, -64)];
    static readonly int[] Units = [.. Enumerable.Range(0, 32).Select(i => (int)Math.Round(Math.Pow(2, i * .4)))];

    public static byte[] Encode(ReadOnlySpan<short> samples, int channels)
    {
        int frames = (samples.Length / channels + Block - 1) / Block;
        var bytes = new byte[frames * channels * Bytes];
        Span<short> wanted = stackalloc short[Block];
        Span<byte> trial = stackalloc byte[Bytes];
        var states = new State[channels];
        for (int b = 0; b < frames * channels; b++)
        {
            int channel = b % channels, from = b / channels * Block;
            for (int i = 0; i < Block; i++) wanted[i] = (from + i) * channels + channel is var at && at < samples.Length ? samples[at] : (short)0;
            var best = bytes.AsSpan(b * Bytes, Bytes);
            long least = long.MaxValue;
            var start = states[channel];
            for (int guess = 0; guess < Guesses.Length; guess++)
            {
                int largest = Largest(wanted, start, guess), fits = Array.FindIndex(Units, u => u * 7 >= largest);
                if (fits < 0) fits = Units.Length - 1;
                for (int unit = Math.Max(0, fits - 2); unit <= Math.Min(fits + 1, Units.Length - 1); unit++)
                {
                    var state = start;
                    long wrong = Try(wanted, trial, ref state, guess, unit, least);
                    if (wrong >= least) continue;
                    (least, states[channel]) = (wrong, state);
                    trial.CopyTo(best);
                }
            }
        }
        return bytes;
    }

    /// <summary>Unpacks a fifth of a second at a time, as it is asked for.</summary>
    /// <param name="count">Samples of all channels together.</param>
    public static IEnumerable<short[]> Decode(byte[] bytes, int channels, int count)
    {
        var states = new State[channels];
        int part = 256 * Block * channels;
        for (int from = 0; from < count; from += part) yield return Decode(bytes, states, from, Math.Min(part, count - from));
    }

    static short[] Decode(ReadOnlySpan<byte> bytes, State[] states, int from, int count)
    {
        var samples = new short[count];
        int channels = states.Length;
        for (int b = 0; b / channels * Block * channels < count; b++)
        {
            ref var state = ref states[b % channels];
            var block = bytes.Slice((from / Block + b) * Bytes, Bytes);
            for (int i = 0, at = b / channels * Block * channels + b % channels; i < Block; i++, at += channels)
            {
                short value = state.Take(block[0] >> 5, block[0] & 31, i % 2 == 0 ? block[1 + i / 2] & 15 : block[1 + i / 2] >> 4);
                if (at < count) samples[at] = value;
            }
        }
        return samples;
    }

    static int Largest(ReadOnlySpan<short> wanted, State state, int guess)
    {
        int largest = 0;
        foreach (short w in wanted)
        {
            largest = Math.Max(largest, Math.Abs(w - state.Guess(guess)));
            state.Follow(w);
        }
        return largest;
    }

    /// <summary>Packs a block one way and returns how wrong it sounds; it gives up when another way was better.</summary>
    static long Try(ReadOnlySpan<short> wanted, Span<byte> block, ref State state, int guess, int unit, long least)
    {
        long wrong = 0;
        block.Clear();
        block[0] = (byte)(guess << 5 | unit);
        for (int i = 0; i < wanted.Length && wrong < least; i++)
        {
            int code = Math.Clamp((int)MathF.Round((wanted[i] - state.Guess(guess)) / (float)Units[unit]), -8, 7) & 15;
            long error = wanted[i] - state.Take(guess, unit, code);
            wrong += error * error;
            block[1 + i / 2] |= (byte)(i % 2 == 0 ? code : code << 4);
        }
        return wrong;
    }

    struct State
    {
        int _last, _before;

        public readonly int Guess(int guess) => (_last * Guesses[guess].Last + _before * Guesses[guess].Before) / 64;
        public void Follow(int value) => (_last, _before) = (value, _last);

        /// <summary>The sample that four bits stand for.</summary>
        public short Take(int guess, int unit, int code)
        {
            Follow(Math.Clamp(Guess(guess) + (code < 8 ? code : code - 16) * Units[unit], short.MinValue, short.MaxValue));
            return (short)_last;
        }
    }
}
