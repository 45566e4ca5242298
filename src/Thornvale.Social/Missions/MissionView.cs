namespace Thornvale.Social.Missions;

/// <summary>What a row and the large panel above have in common.</summary>
public abstract class MissionView : Component
{
    [SceneField] LocalizableText _title = null!;
    [SceneField] Text _progressText = null!;
    [SceneField] ChangePreviewBarPresenter _progressBar = null!;
    [SceneField] Sprite _unfinishedBar = null!, _finishedBar = null!;
    [SceneField] ActionButton _goButton = null!, _claimButton = null!;
    [SceneField] PrizeList _prizes = null!;
    [Inject] LocalizationManager _texts = null!;
    string _shownId = "";

    protected MissionItem? Item { get; private set; }

    protected override void Awake()
    {
        _goButton.Subscribe(() => Item?.GoAction());
        _claimButton.Subscribe(() => Item!.Claim());
    }

    public virtual void Show(MissionItem item)
    {
        Item = item;
        var mission = item.Mission;
        var progress = mission.Target > 0 ? Math.Min(1, (float)mission.Counter / mission.Target) : 1;
        _title.SetIdsWithParams($"mission.{mission.Id}", _texts.FormatAsNumber(mission.Target));
        _progressText.Value = _texts.FormatAsScope(Math.Min(mission.Counter, mission.Target), mission.Target);
        _progressBar.Normal = mission.Completed ? _finishedBar : _unfinishedBar;
        if (_shownId == mission.Id) _progressBar.Value = progress;
        else _progressBar.Reset(progress);
        _goButton.Object.SetActive(!mission.Completed);
        _claimButton.Object.SetActive(item.CanClaim);
        _prizes.SetPrizeList(mission.Prizes, item.PrizeDetailsAction);
        _shownId = mission.Id;
    }
}
