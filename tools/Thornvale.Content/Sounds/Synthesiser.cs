namespace Thornvale.Content.Sounds;

/// <summary>
/// Plays notes into one recording. The same notes always give the same samples, and a tone that comes again is not worked out again.
/// </summary>
public sealed class Synthesiser(IReadOnlyDictionary<string, Instrument> instruments, Recording to)
{
    readonly Dictionary<(string, float, float, float?), Tone> _known = [];

    /// <summary>A note on its own; instruments without width have one side.</summary>
    sealed record Tone(float[] Left, float[] Right);

    public void Play(Note note)
    {
        // Held by hand, no two notes are equally long; to a hundredth of a second they are.
        float length = MathF.Max(.01f, MathF.Round(note.Length, 2));
        if (!_known.TryGetValue((note.Instrument, note.Pitch, length, note.Slide), out var tone))
            _known[(note.Instrument, note.Pitch, length, note.Slide)] = tone = Make(Find(note.Instrument), note.Pitch, length, note.Slide);
        to.Add((int)(note.Start * Recording.Rate), tone.Left, tone.Right, note.Volume * MathF.Min(1, 1 - note.Pan), note.Volume * MathF.Min(1, 1 + note.Pan));
    }

    Instrument Find(string name) => instruments.GetValueOrDefault(name)
        ?? throw new ContentException($"there is no instrument '{name}'; there are {string.Join(", ", instruments.Keys.Order())}");

    static Tone Make(Instrument i, float pitch, float length, float? slide)
    {
        float ring = i.Tones.Where(t => t.Length > 2).Select(t => t[2]).Append(i.Noise?.Decay ?? 0).Max();
        bool held = i.Tones.Any(t => t.Length < 3) || i.Noise is { Decay: 0 };
        var left = new float[(int)((held ? length + i.Release : Math.Max(length, ring * 1.2f) + i.Release) * Recording.Rate)];
        if (i.Width == 0)
        {
            Sing(left, i, pitch, length, slide);
            if (i.Noise != null) Rush(left, i, i.Noise, pitch, length);
            Shape(left, i);
            return new(left, left);
        }
        var right = new float[left.Length];
        float apart = MathF.Pow(2, i.Width / 2400);
        Sing(left, i, pitch / apart, length, slide);
        Sing(right, i, pitch * apart, length, slide);
        if (i.Noise != null) Rush(left, i, i.Noise, pitch, length);
        Shape(left, i);
        Shape(right, i);
        for (int s = 0; s < left.Length; s++) (left[s], right[s]) = (left[s] * .72f + right[s] * .32f, right[s] * .72f + left[s] * .32f);
        return new(left, right);
    }

    static void Sing(float[] samples, Instrument i, float pitch, float length, float? slide)
    {
        // How fast the phase goes at every moment is the same for all tones.
        var speed = new float[samples.Length];
        for (int s = 0; s < speed.Length; s++)
        {
            float t = s / (float)Recording.Rate, now = pitch;
            if (i.Drop[0] != 1) now *= 1 + (i.Drop[0] - 1) * MathF.Exp(-t / i.Drop[1] * 3);
            if (slide is { } goal && Math.Min(1, t / length) is var done) now *= MathF.Pow(goal / pitch, done * done * (3 - 2 * done));
            if (i.Vibrato[1] > 0) now *= 1 + i.Vibrato[1] * Math.Min(1, t * 2.5f) * MathF.Sin(t * i.Vibrato[0] * MathF.Tau);
            speed[s] = now / Recording.Rate;
        }
        foreach (var tone in i.Tones)
        {
            if (pitch * tone[0] > Recording.Rate * .42f) continue;
            float phase = 0, strength = tone[1] * i.Volume, fade = tone.Length > 2 ? MathF.Exp(-4.6f / tone[2] / Recording.Rate) : 1;
            for (int s = 0; s < samples.Length && strength > 1e-5f; s++, strength *= fade)
            {
                phase += speed[s] * tone[0];
                phase -= MathF.Floor(phase);
                samples[s] += strength * MathF.Sin(phase * MathF.Tau);
            }
        }
    }

    /// <summary>Filtered noise: breath, brushes, wind and splinters.</summary>
    static void Rush(float[] samples, Instrument i, Noise noise, float pitch, float length)
    {
        var random = new Random((int)(pitch * 16));
        float low = 0, band = 0, scale = noise.Follow ? pitch : 1, all = length + i.Release;
        for (int s = 0; s < samples.Length; s++)
        {
            float t = s / (float)Recording.Rate, done = Math.Min(1, t / Math.Max(length, noise.Decay));
            float strength =
                noise.Level * i.Volume * (noise.Decay > 0 ? MathF.Exp(-t / noise.Decay * 4.6f) : MathF.Sin(MathF.PI * MathF.Pow(Math.Min(1, t / all), .7f)));
            if (strength < 1e-5f && noise.Decay > 0) return;
            float hertz = noise.From * scale * (noise.To is { } to ? MathF.Pow(to / noise.From, done) : 1);
            float f = 2 * MathF.Sin(MathF.PI * Math.Min(hertz, Recording.Rate * .16f) / Recording.Rate);
            float high = random.NextSingle() * 2 - 1 - low - band / noise.Sharpness;
            band += f * high;
            low += f * band;
            samples[s] += band * strength;
        }
    }

    /// <summary>Soft at the beginning and the end, so that nothing clicks.</summary>
    static void Shape(float[] samples, Instrument i)
    {
        int rise = Math.Min(samples.Length, (int)(i.Attack * Recording.Rate)), fall = Math.Min(samples.Length, (int)(i.Release * Recording.Rate));
        for (int s = 0; s < rise; s++) samples[s] *= s / (float)rise;
        for (int s = 0; s < fall; s++) samples[samples.Length - 1 - s] *= s / (float)fall;
    }
}
