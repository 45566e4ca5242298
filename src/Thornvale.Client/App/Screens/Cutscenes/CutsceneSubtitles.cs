using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.App;

/// <summary>What is said, line by line. A click shows the whole line, the next one goes on.</summary>
public sealed class CutsceneSubtitles : Component
{
    const float _fadeDuration = .3f;
    [SceneField] CanvasGroup _subtitlesGroup = null!;
    [SceneField] LocalizableText _subtitle = null!;
    [SceneField] Text _subtitleText = null!;
    [SceneField] TypewriterTextAnimation _subtitlesTextAnimation = null!;
    [Inject] SoundsManager _soundsManager = null!;
    bool _nextSubtitleTrigger;

    public string CurrentLine => _subtitle.IDS;

    /// <returns>False when the click has only shown the rest of the line.</returns>
    public bool Next()
    {
        if (!_subtitlesTextAnimation.Completed)
        {
            _subtitlesTextAnimation.Finish();
            return false;
        }
        return _nextSubtitleTrigger = true;
    }

    public void Clear() => (_subtitlesGroup.Alpha, _subtitleText.Alpha) = (0, 1);

    /// <summary>The last line stays.</summary>
    public async Task Show(IReadOnlyList<string> lines, float delay, CancellationToken cancel)
    {
        Clear();
        await Game.Loop.Delay(delay, cancel);
        foreach (var (i, line) in lines.Index())
        {
            _subtitle.IDS = line;
            _subtitlesTextAnimation.Restart();
            _nextSubtitleTrigger = false;
            _soundsManager.PlayWritingSound();
            if (i == 0) await _subtitlesGroup.FadeTo(1, _fadeDuration).Wait(cancel);
            else await _subtitleText.FadeTo(1, _fadeDuration).From(0).Wait(cancel);
            await Game.Loop.Until(() => _nextSubtitleTrigger, cancel);
            if (i < lines.Count - 1) await _subtitleText.FadeTo(0, _fadeDuration).Wait(cancel);
        }
    }
}
