namespace Thornvale.Stage.Tests;

public class AdpcmTests
{
    /// <summary>What packing adds must stay far below the sound itself: in decibel.</summary>
    [Theory]
    [InlineData(1, 40)]
    [InlineData(2, 40)]
    public void Packed_music_keeps_its_tone(int channels, double quiet)
    {
        var samples = new short[channels * 32000 + 7 * channels];
        for (int i = 0; i < samples.Length; i++)
        {
            double t = i / channels / 32000.0, side = i % channels;
            samples[i] = (short)(9000 * Math.Exp(-t * 2) * (Math.Sin(t * 440 * Math.Tau) + .4 * Math.Sin(t * (1318 + side * 200) * Math.Tau) +
                .1 * Math.Sin(t * 4000 * Math.Tau)));
        }
        var packed = Adpcm.Encode(samples, channels);
        var heard = Adpcm.Decode(packed, channels, samples.Length).SelectMany(part => part).ToArray();
        double sound = samples.Sum(s => (double)s * s), noise = samples.Zip(heard, (a, b) => (double)(a - b) * (a - b)).Sum();
        Assert.True(10 * Math.Log10(sound / noise) > quiet, $"only {10 * Math.Log10(sound / noise):F1} dB");
        Assert.InRange(packed.Length, samples.Length / 2, samples.Length * .54);
    }
}
