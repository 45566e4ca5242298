using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.App;

/// <summary>A figure in a story. It enters, stays busy, and leaves.</summary>
public sealed class CutsceneActor : Component
{
    /// <summary>The creature, and its animations.</summary>
    [SceneField] string _figure = "", _intro = "spawn", _loop = "idle", _outro = "idle";
    [Inject] GameObjectCache _figures = null!;
    Figure? _shown;

    public bool IntroCompleted => _shown?.Player?.Current() is null or { Loop: true } or { Complete: true };

    public async Task Load() => _shown = (await _figures.AcquireAsset(Object, _figure, Lifetime))?.Get<Figure>();

    public void PlayIntro()
    {
        _shown?.Play(_intro);
        _shown?.Queue(_loop, loop: true);
    }

    public void PlayOutro() => _shown?.Play(_outro, loop: _outro == _loop);

    public void SetTimeScale(float scale)
    {
        if (_shown?.Player is { } player) player.TimeScale = scale;
    }

    protected override void OnDestroy() => _figures.ReleaseAsset(_figure);
}
