using SkiaSharp;
using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using static Thornvale.Client.Analytics.StoryEvents;

namespace Thornvale.Client.App;

/// <summary>Plays a story, and leaves when it has ended or the player has seen enough.</summary>
public sealed class CutscenePanelPresenter : PanelBase<CutscenePanel>
{
    /// <summary>Who has read everything does not want to wait.</summary>
    const float _fastForwardTimeScale = 3;

    [SceneField] SceneObject _stage = null!;
    [SceneField] CutsceneSubtitles _subtitles = null!;
    [SceneField] Button _raycastBlocker = null!;
    [SceneField] ActionButton _skipButton = null!;
    [SceneField] Image _curtainImage = null!;
    [Inject] Templates _templates = null!;
    [Inject] IInjector _injector = null!;
    [Inject] SoundsManager _soundsManager = null!;
    [Inject] AnalyticsManager _analytics = null!;
    [Inject] IServerClock _serverClock = null!;
    [Inject] UserAccount _account = null!;
    [Inject] YadService _yadService = null!;
    CancellationTokenSource _playing = new();
    CutsceneSequence? _sequence;

    protected override void BindModel()
    {
        _playing = CancellationTokenSource.CreateLinkedTokenSource(CancelOnUnbind());
        _sequence = _templates.Has(Model.CutsceneId) ? _templates.Get(Model.CutsceneId).Instantiate<CutsceneSequence>(_stage, _injector) : null;
        foreach (var panel in _sequence?.Panels ?? []) panel.Object.SetActive(false);
        _subtitles.Clear();
        _curtainImage.Color = Palette.Ink;
        DisposeOnUnbind(_raycastBlocker.Subscribe(() =>
        {
            if (_subtitles.Next()) Report(StoryPlayAction.Next);
        }));
        DisposeOnUnbind(_skipButton.Subscribe(Skip));
    }

    protected override void UnbindModel()
    {
        _sequence?.Object.Destroy();
        _sequence = null;
        _soundsManager.PlayMusic(Music.Menu);
    }

    public override async Task Show(IPresenter? previous, CancellationToken cancel)
    {
        await base.Show(previous, cancel);
        await Task.WhenAll((_sequence?.Panels ?? []).SelectMany(panel => panel.Actors).Select(actor => actor.Load()));
        Play(_playing.Token).Forget();
    }

    async Task Play(CancellationToken cancel)
    {
        var (model, id) = (Model, Model.CutsceneId);
        _yadService.ReportAction("open_story_after_region").Forget();
        _analytics.Send(_analytics.StoryEvents.Story(StoryAction.Open, id));
        if (_sequence == null)
        {
            Game.Log.Error($"There is no cutscene '{id}'");
            await Game.Loop.Delay(1, cancel);
        }
        else
        {
            if (_sequence.MusicClip != Music.None) _soundsManager.PlayMusic(_sequence.MusicClip);
            foreach (var panel in _sequence.Panels) await Play(panel, cancel);
        }
        if (cancel.IsCancellationRequested) return;
        _analytics.Send(_analytics.StoryEvents.Story(StoryAction.Close, id));
        await model.Complete(Task.CompletedTask);
    }

    async Task Play(CutsceneSequencePanel panel, CancellationToken cancel)
    {
        panel.Object.SetActive(true);
        Report(StoryPlayAction.View);
        foreach (var actor in panel.Actors) actor.PlayIntro();
        var subtitles = _subtitles.Show(panel.Subtitles, panel.SubtitlesDelay, cancel);
        await Curtain(panel.OpenCurtain, panel.OpenCurtain.WithAlpha(0), panel.CurtainTime, cancel);
        await subtitles;
        foreach (var actor in panel.Actors) actor.SetTimeScale(_fastForwardTimeScale);
        await Game.Loop.Until(() => panel.Actors.All(actor => actor.IntroCompleted), cancel);
        foreach (var actor in panel.Actors)
        {
            actor.SetTimeScale(1);
            actor.PlayOutro();
        }
        await Curtain(panel.CloseCurtain.WithAlpha(0), panel.CloseCurtain, panel.CurtainTime, cancel);
        panel.Object.SetActive(false);
    }

    Task Skip()
    {
        Report(StoryPlayAction.Skip);
        _playing.Cancel();
        return Model.Complete(Curtain(Palette.Ink.WithAlpha(0), Palette.Ink, .5f, CancelOnUnbind()));
    }

    Task Curtain(SKColor from, SKColor to, float seconds, CancellationToken cancel)
    {
        _curtainImage.Color = from;
        return _curtainImage.ColorTo(to, seconds).Wait(cancel);
    }

    void Report(StoryPlayAction action)
    {
        if (action != StoryPlayAction.Skip) _yadService.ReportAction("story_after_region_view").Forget();
        _analytics.Send(_analytics.StoryEvents.StoryPlay(action, _subtitles.CurrentLine, _account.UserId, _serverClock.CurrentServerTime));
    }
}
