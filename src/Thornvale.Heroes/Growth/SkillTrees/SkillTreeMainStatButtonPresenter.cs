namespace Thornvale.Heroes.Growth.SkillTrees;

/// <summary>The statistic at the root of a tree. The chosen one stands higher and can be raised, until it is complete.</summary>
public sealed class SkillTreeMainStatButtonPresenter : Component
{
    const float Width = 328, Height = 140, HeightToUpgrade = 236;

    [SceneField] Button _selectButton = null!;
    [SceneField] ActionButton _upgradeButton = null!;
    [SceneField] Image _icon = null!, _progress = null!;
    [SceneField] SceneObject _plain = null!, _chosen = null!;
    [SceneField] RectTransform _values = null!;
    [SceneField] LocalizableText _statName = null!;
    [SceneField] Text _currentPercentValueText = null!, _currentValueText = null!;
    [SceneField] CanvasGroup _progressBar = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;

    public string SkillTreeId { get; private set; } = "";
    public Action<string>? Selected { get; set; }
    public Func<Task>? Upgraded { get; set; }

    protected override void Awake()
    {
        _selectButton.Subscribe(() => Selected?.Invoke(SkillTreeId));
        _upgradeButton.Subscribe(() => Upgraded?.Invoke() ?? Task.CompletedTask);
    }

    public void Refresh(HeroSkillTreeDisplayData tree, bool isSelected)
    {
        _progress.Rect.KillTweens();
        SkillTreeId = tree.SkillTreeId;
        _icon.Sprite = _assets.Get<Sprite>($"stat_{tree.MainAttribute}".ToLowerInvariant());
        _statName.IDS = LocalizationHelper.GetSkillTreeMainAttributeName(tree.MainAttribute);
        _currentPercentValueText.Value = "+" + _texts.FormatAsPercent(tree.CurrentPercentValue / 100);
        _currentValueText.Value = $"{tree.CurrentStatLevel}/{tree.MaxStatLevel}";
        _progress.FillAmount = tree.StatProgress;
        bool complete = tree.IsMainStatMaxedOut, canUpgrade = isSelected && !complete;
        _plain.SetActive(!isSelected);
        _chosen.SetActive(isSelected);
        _progressBar.Alpha = complete ? 0 : 1;
        _values.AnchoredPosition = _values.AnchoredPosition with { Y = complete ? -42 : -16 };
        _upgradeButton.Object.SetActive(canUpgrade);
        _upgradeButton.SetIconWithValue(tree.NextUpgradeStatCost, SkillTreeRules.Material);
        Rect.SetSize(new(Width, canUpgrade ? HeightToUpgrade : Height));
    }

    public Tween AnimateUpgradeStatProcess(float progress) =>
        new Sequence().Append(_progress.FillTo(progress, .5f)).Join(_currentPercentValueText.Rect.PunchScale(.2f, .5f));
}
