namespace Thornvale.Client.Ui.Widgets;

/// <summary>Hands each report on at once, unlike <see cref="Progress{T}"/>.</summary>
public sealed class ProgressMethod(Action<float>? onReport) : IProgress<float>
{
    public void Report(float value) => onReport?.Invoke(value);
}

/// <summary>The progress of one step, as a part of the whole: from 0.5 to 1, a half becomes 0.75.</summary>
public sealed class ProgressRemap(float from, float to, IProgress<float>? progress) : IProgress<float>
{
    public void Report(float value) => progress?.Report(from + (to - from) * value);
}
