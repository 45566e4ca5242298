using SkiaSharp;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.App;

/// <summary>The root of a story's layout file: pictures that are played one after the other.</summary>
public sealed class CutsceneSequence : Component
{
    [SceneField] List<CutsceneSequencePanel> _panels = null!;
    [SceneField] Music _musicClip = Music.None;

    public IReadOnlyList<CutsceneSequencePanel> Panels => _panels;
    public Music MusicClip => _musicClip;
}

/// <summary>One picture: who acts in it, what is said, and the curtains before and after.</summary>
public sealed class CutsceneSequencePanel : Component
{
    [SceneField(Optional = true)] List<CutsceneActor> _actors = [];
    /// <summary>Side by side, for wide windows.</summary>
    [SceneField] List<ImageFromBundle2> _scenery = null!;
    /// <summary>The name of a picture.</summary>
    [SceneField] string _place = "";
    /// <summary>Text keys.</summary>
    [SceneField(Optional = true)] List<string> _subtitles = [];
    /// <summary>Seconds.</summary>
    [SceneField] float _subtitlesDelay = .6f, _curtainTime = .6f;
    [SceneField] SKColor _openCurtain = Palette.Ink, _closeCurtain = Palette.Ink;

    protected override void Awake()
    {
        foreach (var part in _scenery) part.Setup(_place);
    }

    public IReadOnlyList<CutsceneActor> Actors => _actors;
    public IReadOnlyList<string> Subtitles => _subtitles;
    public float SubtitlesDelay => _subtitlesDelay;
    public float CurtainTime => _curtainTime;
    public SKColor OpenCurtain => _openCurtain;
    public SKColor CloseCurtain => _closeCurtain;
}
