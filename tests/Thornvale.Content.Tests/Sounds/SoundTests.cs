using Thornvale.Content.Building;
using Thornvale.Content.Sounds;
using Thornvale.Stage;

namespace Thornvale.Content.Tests.Sounds;

/// <summary>Nobody can hear a test, but much that hurts the ear can be measured, after packing and unpacking.</summary>
public class SoundTests
{
    sealed record Heard(string Name, float[] Left, float[] Right, float Loudness, float Peak, float Seconds)
    {
        public bool Music => Name.StartsWith("Music", StringComparison.Ordinal);
        public bool Loops => Music || Name is "ScrollsPortal" or "TavernAmbienceLoop" or "PrepareAttackLoop";
    }

    static readonly List<Heard> All = Listen();

    static List<Heard> Listen()
    {
        var cache = AssetCache.Shared;
        return new SoundSource().List(Repository.Workshop).AsParallel().Select(asset =>
        {
            var made = cache.Get(asset);
            var measures = System.Text.Json.JsonSerializer.Deserialize<SoundReader.Measures>(made.Note, System.Text.Json.JsonSerializerOptions.Web)!;
            var samples = Adpcm.Decode(made.Content, measures.Channels, measures.Length * measures.Channels).SelectMany(part => part).ToArray();
            float[] Side(int side) => [.. Enumerable.Range(0, measures.Length).Select(i => samples[i * measures.Channels + side] / 32768f)];
            var (left, right) = (Side(0), Side(measures.Channels - 1));
            return new Heard(asset.Name, left, right, Loudness.Of(left, right), left.Concat(right).Max(MathF.Abs), measures.Length / (float)measures.Rate);
        }).ToList();
    }

    [Fact]
    public void Levels_are_even_and_nothing_is_cut_off()
    {
        foreach (var s in All)
        {
            Assert.True(s.Peak is > .04f and < .985f, $"{s.Name} peaks at {s.Peak:F2}");
            var (low, high) = s.Music ? (SoundSource.MusicLevel - 2, SoundSource.MusicLevel + 2) : (SoundSource.EffectLevel - 12, SoundSource.EffectLevel + 3);
            Assert.True(s.Loudness > low && s.Loudness < high, $"{s.Name} has {s.Loudness:F1} dB");
        }
    }

    [Fact]
    public void Sounds_begin_and_end_in_silence_and_loops_have_no_seam()
    {
        foreach (var s in All)
            foreach (var side in new[] { s.Left, s.Right })
                if (s.Loops)
                {
                    float seam = MathF.Abs(side[0] - side[^1]), usual = Enumerable.Range(1, side.Length - 1).Max(i => MathF.Abs(side[i] - side[i - 1]));
                    Assert.True(seam <= usual * .5f, $"{s.Name} jumps by {seam:F3} where it begins again; elsewhere by {usual:F3} at most");
                }
                else Assert.True(MathF.Abs(side[0]) < .02f && MathF.Abs(side[^1]) < .02f, $"{s.Name} begins at {side[0]:F3} and ends at {side[^1]:F3}");
    }

    [Fact]
    public void Music_lasts_a_minute_or_two_and_is_never_silent()
    {
        foreach (var s in All.Where(s => s.Music))
        {
            Assert.InRange(s.Seconds, 50, 150);
            foreach (var second in s.Left.Chunk(Recording.Rate * 2)) Assert.True(second.Max(MathF.Abs) > .01f, $"{s.Name} falls silent");
        }
    }
}
