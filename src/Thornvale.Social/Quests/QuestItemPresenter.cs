using System.Numerics;

namespace Thornvale.Social.Quests;

/// <summary>A row of a line of quests: the present one is golden when it is done, those to come are locked.</summary>
public sealed class QuestItemPresenter : Component
{
    [SceneField] Image _ground = null!, _badge = null!;
    [SceneField] Sprite _usual = null!, _claimable = null!, _over = null!;
    /// <summary>One for each tier.</summary>
    [SceneField] Sprite[] _badges = [];
    [SceneField] Text _number = null!;
    [SceneField] LocalizableText _title = null!;
    [SceneField] ChangePreviewBarPresenter _bar = null!;
    [SceneField] SignButton _infoButton = null!;
    [SceneField] PrizeList _prizes = null!;
    [SceneField] ActionButton _goButton = null!, _claimButton = null!;
    [SceneField] Button _lockedButton = null!;
    [SceneField] SceneObject _halo = null!, _claimedMask = null!;
    [Inject] LocalizationManager _texts = null!;
    QuestItem? _item;
    Tween? _opening;

    public IQuestList? List { get; set; }

    protected override void Awake()
    {
        _goButton.Subscribe(() => { if (_opening is not { Running: true }) List!.GoToQuestFeature(_item!); });
        _claimButton.Subscribe(() => List!.Claim(_item!));
        _infoButton.Subscribe(() => List!.OpenInfoWindow(_item!));
        _lockedButton.Subscribe(() => List!.ShowLockedToast());
    }

    public void Show(QuestItem item)
    {
        var isSame = _item?.Id == item.Id;
        if (isSame && _item!.IsLocked && !item.IsLocked) Open();
        _item = item;
        _ground.Sprite = item.IsClaimed ? _over : item.CanClaim ? _claimable : _usual;
        _badge.Sprite = _badges[(int)item.Tier];
        _number.Value = item.QuestIndex;
        _title.SetIdsWithParams(item.QuestName, item.QuestNameParameters);
        _bar.Label = _texts.FormatAsScope(item.QuestProgress, item.QuestTarget);
        var progress = (float)item.QuestProgress / item.QuestTarget;
        if (isSame) _bar.Value = progress;
        else _bar.Reset(progress);
        _halo.SetActive(item.CanClaim);
        _infoButton.Object.SetActive(!item.IsClaimed);
        _goButton.Object.SetActive(item is { IsInProgress: true, CanGo: true });
        _claimButton.Object.SetActive(item.CanClaim);
        _lockedButton.Object.SetActive(item.IsLocked);
        _claimedMask.SetActive(item.IsClaimed);
        _prizes.SetPrizeList(item.RewardItems, reward => List!.ShowRewardInfo(reward));
    }

    /// <summary>It comes to where the player has just taken the prize before it. Whoever clicks there once more has not meant it.</summary>
    void Open() => _opening = _goButton.Rect.ScaleTo(1, .5f).From(new Vector2(.5f)).Ease(Eases.OutBack);
}
