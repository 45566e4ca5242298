namespace Thornvale.Client.Services.Bundles;

/// <summary>Bytes a second over the last full samples of about a second each.</summary>
sealed class DownloadSpeed
{
    const int _DOWNLOAD_SPEED_SAMPLES = 5;

    /// <summary>The first one is being filled.</summary>
    readonly (long Bytes, float Seconds)[] _samples = new (long, float)[_DOWNLOAD_SPEED_SAMPLES];

    public float Value
    {
        get
        {
            var seconds = _samples.Skip(1).Sum(sample => sample.Seconds);
            return seconds > 1 ? _samples.Skip(1).Sum(sample => sample.Bytes) / seconds : 0;
        }
    }

    public void Add(long bytes) => _samples[0].Bytes += bytes;

    public void Pass(float seconds)
    {
        _samples[0].Seconds += seconds;
        if (_samples[0].Seconds <= 1) return;
        Array.Copy(_samples, 0, _samples, 1, _samples.Length - 1);
        _samples[0] = default;
    }
}
