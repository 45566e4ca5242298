using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Developer;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.App;

/// <summary>The theatre opens, its players come on stage, and a young dragon rides on the end of the bar.</summary>
public sealed class LoadingScreenPanelPresenter : PanelBase<LoadingScreenPanel>, IUpdate
{
    const float EventDelay = 5, MessageSwapTime = 8;
    const int Messages = 12;
    const string Waiting = "disconnected.late_reply";

    [SceneField] Theatre _theatre = null!;
    [SceneField] RectTransform _dragon = null!, _rider = null!;
    [SceneField] List<RectTransform> _players = null!;
    [SceneField] ChangePreviewBarPresenter _bar = null!, _server = null!, _scenes = null!, _bundles = null!;
    [SceneField] List<DownloadEntry> _downloads = null!;
    [SceneField] Text _percent = null!;
    [SceneField] LocalizableText _message = null!;
    [SceneField] VersionBottomBar _version = null!;
    [SceneField] Button _versionButton = null!;
    [Inject] AssetBundleManager _assetBundleManager = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] AnalyticsManager _analytics = null!;
    [Inject(Optional = true)] IDeveloperConsole? _console = null;
    float _totalTime, _timer, _messageTimer;
    int _randomMessage, _versionClicks;

    protected override void BindModel()
    {
        DisposeOnUnbind(_versionButton.Subscribe(ShowConsole));
        Game.PauseChanged += PauseChanged;
        (_totalTime, _timer, _messageTimer) = (0, 0, 0);
        ShuffleDescription();
        Follow(Model, Refresh);
        Open();
    }

    protected override void UnbindModel()
    {
        Game.PauseChanged -= PauseChanged;
        if (_console != null) _console.LogsVisible = false;
    }

    /// <summary>Every third click on the version: a developer's way to see why nothing moves.</summary>
    void ShowConsole()
    {
        if (++_versionClicks % 3 == 0 && _console != null) _console.LogsVisible = true;
    }

    void Open()
    {
        var show = new Sequence().Append(_theatre.Open());
        foreach (var (i, player) in _players.Index())
        {
            var y = player.AnchoredPosition.Y;
            player.Object.SetActive(false);
            show.Insert(.3f + i * .08f, () => player.Object.SetActive(true))
                .Insert(.3f + i * .08f, player.MoveYTo(y + 60, .14f).From(y).Ease(Eases.OutQuad))
                .Insert(.44f + i * .08f, player.MoveYTo(y, .2f).From(y + 60).Ease(Eases.OutBounce));
        }
        var height = _dragon.AnchoredPosition.Y;
        show.Insert(.7f, _dragon.MoveYTo(height, .8f).From(height - 700).Ease(Eases.OutBack));
    }

    void Refresh()
    {
        _version.Setup();
        _server.Reset(Model.ServerProgress);
        if (Model.ServerProgress >= 1 && _message.IDS == Waiting) ShuffleDescription();
        _scenes.Reset(Model.ScenesProgress);
        _bundles.Reset(Model.BundlesProgress);
        var shown = Math.Clamp(Model.ShownProgress, 0, 1);
        _bar.Reset(shown);
        _percent.Value = _texts.FormatAsPercent(shown);
        _rider.AnchoredPosition = new(_bar.Rect.AnchoredPosition.X + _bar.Rect.Size.X * shown, _rider.AnchoredPosition.Y);
    }

    /// <summary>Never the same one twice in a row.</summary>
    void ShuffleDescription()
    {
        _randomMessage = _randomMessage == 0 ? Random.Shared.Next(1, Messages + 1) : (_randomMessage + Random.Shared.Next(Messages - 1)) % Messages + 1;
        _message.IDS = $"loading_texts.{_randomMessage}";
    }

    public void Update(float dt)
    {
        if (!HasModel) return;
        foreach (var (slot, entry) in _downloads.Index())
        {
            var downloading = _assetBundleManager.GetDownloadSlotStats(slot, out var downloaded, out var total, out _);
            entry.Setup(downloading ? downloaded : 0, total);
        }
        var seconds = Game.Loop.UnscaledDelta;
        _totalTime += seconds;
        if ((_timer += seconds) >= EventDelay)
        {
            _timer -= EventDelay;
            ReportProgress();
        }
        if ((_messageTimer += seconds) < MessageSwapTime) return;
        _messageTimer -= MessageSwapTime;
        if (Model.ServerProgress < 1) _message.IDS = Waiting; // it can take minutes until the game gives up
        else ShuffleDescription();
    }

    void PauseChanged(bool paused)
    {
        if (paused) ReportProgress();
    }

    void ReportProgress() => _analytics.Send(_analytics.GamePreparationEvents.LoaderProgressEvent(Model.LoaderId, (int)MathF.Round(_totalTime), Model.ServerProgress,
        Model.ScenesProgress, Model.BundlesProgress, _assetBundleManager.GetDownloadSpeed()));
}
