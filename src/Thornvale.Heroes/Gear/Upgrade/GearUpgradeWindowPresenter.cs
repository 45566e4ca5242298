using System.Globalization;
using static Thornvale.Heroes.GearUpgradeWindow;

namespace Thornvale.Heroes;

/// <summary>Draws the anvil, and takes its time for each blow.</summary>
public sealed class GearUpgradeWindowPresenter : WindowPresenter<GearUpgradeWindow>
{
    // The piece
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] Text _stars = null!, _level = null!;
    [SceneField] LocalizableText _name = null!, _setName = null!, _rarity = null!;
    [SceneField] Text _rarityText = null!;
    [SceneField] ColoredIcon _setIcon = null!;
    [SceneField] Image _ground = null!;
    [SceneField] Sprite[] _grounds = [];
    [SceneField] GearMainStatPresenter _mainStat = null!;
    [SceneField] GearSubStatPresenter[] _subStats = [];
    [SceneField] LocalizableText _hint = null!;
    [SceneField] ActionButton _reroll = null!;

    // What can be done
    [SceneField] SceneObject _upgradePanel = null!, _loading = null!, _failed = null!;
    [SceneField] ActionButton _retry = null!;
    [SceneField] GenericTabBarPresenter _tabs = null!;
    [SceneField] TextField _desiredLevel = null!;
    [SceneField] SceneObject _booster = null!;
    [SceneField] Button _boosterButton = null!;
    [SceneField] SceneObject _boosterOn = null!;
    [SceneField] Text _boosterCount = null!;
    [SceneField] SignButton _boosterInfo = null!;
    [SceneField] GenericActionButton _upgradeOnce = null!, _upgradeToLevel = null!;
    [SceneField] ActionButton _cancel = null!;
    [SceneField] LessonPointer _lesson = null!;

    [Inject] LocalizationManager _texts = null!;
    [Inject] ItemLooks _looks = null!;
    [Inject] SoundsManager _sounds = null!;
    [Inject] ToolTipManager2 _toolTips = null!;

    public override bool CanDefaultClose => !HasModel || Model.CanClose && Model.CanDefaultClose;

    public override void Initialize()
    {
        base.Initialize();
        RegisterPresenter(model => model.BoosterTabBar, _tabs);
        _desiredLevel.Accepts = rune => rune.Value is >= '0' and <= '9';
    }

    protected override void Close()
    {
        if (Model.CanClose) Model.Close();
    }

    protected override void BindModel()
    {
        base.BindModel();
        var cancel = CancelOnUnbind();
        DisposeOnUnbind(_retry.Subscribe(() => Model.SetupModel(Model.SelectedGear)));
        DisposeOnUnbind(_upgradeOnce.Subscribe(() => Upgrade(repeat: false, cancel)));
        DisposeOnUnbind(_upgradeToLevel.Subscribe(() => Upgrade(repeat: true, cancel)));
        DisposeOnUnbind(_cancel.Subscribe(Model.CancelLevelUp));
        DisposeOnUnbind(_reroll.Subscribe(Model.RerollAction));
        DisposeOnUnbind(_boosterButton.Subscribe(Model.ToggleBooster));
        DisposeOnUnbind(_boosterInfo.Subscribe(() => _toolTips.Show(
            new IconTooltipWithDescription(LocalizationHelper.GameItemName(Booster), "eq_booster.resource.description", Booster))));
        _desiredLevel.Ended += ParseLevelInput;
        DisposeOnUnbind(new GenericDisposable(() => _desiredLevel.Ended -= ParseLevelInput));
        Model.OnReroll += ShowReroll;
        ShowPiece();
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        Model.OnReroll -= ShowReroll;
        _lesson.PointAt(null);
        base.UnbindModel();
    }

    /// <summary>Blow after blow: the bar fills while the server decides. A refusal ends the work and is no failed blow.</summary>
    async Task<Result> Upgrade(bool repeat, CancellationToken cancel)
    {
        if (!await Model.Start(repeat)) return Result.Ok;
        var model = Model;
        try
        {
            do
            {
                var blow = model.Strike();
                _sounds.PlayUISound(UISoundId.UpgradeEquipmentButtonClick);
                await _mainStat.AnimateUpgradeProcess(cancel);
                var result = await blow;
                cancel.ThrowIfCancellationRequested(); // the window has gone
                if (!result.Success) return result;
                var before = model.SelectedGear.AdditionalStats.Select(stat => stat.Level).ToArray();
                model.Apply(result.Data!);
                AnimateSubStats(before);
                await _mainStat.AnimateResult(result.Data!.Success, cancel);
            }
            while (model.GoesOn);
            return Result.Ok;
        }
        finally { model.End(); }
    }

    void AnimateSubStats(int[] before)
    {
        foreach (var (place, stat) in Model.SelectedGear.AdditionalStats.Index())
        {
            if (place < before.Length && before[place] == stat.Level) continue;
            _subStats[place].Highlight(delay: .3f);
            if (place >= before.Length) _sounds.PlayUISound(UISoundId.AddedStat);
        }
    }

    void ShowReroll()
    {
        foreach (var (place, slot) in _subStats.Index()) slot.Highlight(delay: .1f + place * .15f);
    }

    void ParseLevelInput(string text)
    {
        if (int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var level)) Model.SetDesiredLevel(level);
        else Refresh();
    }

    void ShowPiece()
    {
        var gear = Model.SelectedGear;
        var look = _looks.Of(gear);
        _picture.Setup(look.Picture);
        (_stars.Value, _level.Value) = (look.Stars, look.Amount);
        _name.IDS = LocalizationHelper.GearSlot(gear.SlotType);
        _setName.IDS = LocalizationHelper.GearSetLabel(gear.Set);
        _setIcon.Setup(gear.Set);
        _rarity.IDS = LocalizationHelper.Rarity(gear.Rarity, GameItemCategory.GEAR);
        _rarityText.Color = RarityColorSet.GetColor(gear.Rarity);
        _ground.Sprite = _grounds.For(gear.Rarity);
    }

    void Refresh()
    {
        var (gear, info) = (Model.SelectedGear, Model.Info);
        bool loaded = Model.Stage is PanelStage.INTERACTIVE or PanelStage.UPGRADING, atTop = loaded && info.UpgradeStatus == GearUpgradeStatus.REACHED_MAX_LEVEL;
        _loading.SetActive(Model.Stage == PanelStage.AWAITING_DATA);
        _failed.SetActive(Model.Stage == PanelStage.LOADING_FAILED);
        ShowLevel(_looks.Of(gear).Amount);
        _mainStat.Refresh(gear, info, showsNext: loaded && !atTop, Model.BoosterUpgrade);
        foreach (var (place, slot) in _subStats.Index()) slot.Setup(gear.AdditionalStats.ElementAtOrDefault(place), GearLevels.SubStats[place]);
        var hint = loaded && info.UpgradeStatus != GearUpgradeStatus.INSUFFICIENT_COINS ? GetHint(gear.Level, gear.AdditionalStats.Length, atTop) : "";
        _hint.Object.SetActive(hint.Length > 0);
        if (hint.Length > 0) _hint.IDS = $"gear.upgrade_panel.hint.{hint}";
        _reroll.SetIconWithValue(Model.RerollCost);
        _reroll.Off = !Model.CanReroll;

        _upgradePanel.SetActive(loaded && !atTop);
        _tabs.Object.SetActive(loaded && !atTop && Model.HasBoosters);
        _booster.SetActive(Model.HasBoosters && !Model.IsGuaranteed);
        _boosterOn.SetActive(Model.IsBoosterActive);
        _boosterCount.Value = _texts.FormatAsNumber(Model.BoosterCount);
        _desiredLevel.Value = _texts.FormatAsRawNumber(Model.DesiredUpgradeLevel);
        _desiredLevel.Interactable = Model.CanUpgrade;
        _upgradeOnce.Object.SetActive(!Model.IsGuaranteed);
        Setup(_upgradeOnce, "gear.upgrade_panel.once", info.Cost, ButtonConfig.AppearanceType.PURCHASE);
        bool looping = Model is { LoopUpgrade: true, Stage: PanelStage.UPGRADING };
        _upgradeToLevel.Object.SetActive(!looping);
        if (Model.IsGuaranteed)
            Setup(_upgradeToLevel, "gear.upgrade_panel.certain", Model.GetGuaranteeUpgradeCost(), ButtonConfig.AppearanceType.PURCHASE);
        else Setup(_upgradeToLevel, "gear.upgrade_panel.repeat", 0, ButtonConfig.AppearanceType.DEFAULT);
        _cancel.Object.SetActive(looping);
        _cancel.Interactable = !Model.CancelUpgrade;
        _lesson.PointAt(Model.HighlightMode switch { HighlightType.UPGRADE_ONCE => _upgradeOnce.Object, HighlightType.CLOSE => Frame.CloseButton.Object, _ => null },
            Model.HighlightMode == HighlightType.CLOSE ? TutorialHandPointerHelper.BOTTOM_LEFT_TO_CENTER : TutorialHandPointerHelper.BOTTOM_RIGHT_TO_CENTER);
    }

    /// <summary>With a small jump.</summary>
    void ShowLevel(string level)
    {
        if (level == _level.Value) return;
        _level.Value = level;
        _level.Rect.KillTweens(complete: true);
        _level.Rect.PunchScale(.5f, .4f);
    }

    void Setup(GenericActionButton button, string label, int price, ButtonConfig.AppearanceType appearance) => button.Setup(new ButtonConfig
    {
        Label = label, Price = price, Currency = price > 0 ? "coin" : "", DoubleLine = true, Appearance = appearance, Enabled = Model.CanUpgrade,
    });

    /// <summary>What the next level brings.</summary>
    static string GetHint(int level, int subStats, bool atTop) =>
        atTop ? "max_level"
        : GearLevels.GetSubStatAt(level + 1) is >= 0 and var place ? place < subStats ? "upgrade" : "unlock"
        : level >= GearLevels.SubStats[^1] ? "main_stat" : "";
}
