namespace Thornvale.Client.Ui.Widgets;

/// <summary>A hero's level and his experience towards the next. It can count up to the level that he would reach.</summary>
public sealed class LevelBarPresenter : Component
{
    const float _DURATION = .8f;
    [SceneField] Text _levelText = null!, _maxLevelText = null!;
    [SceneField] ChangePreviewBarPresenter _bar = null!;
    [SceneField] SceneObject _predictIcon = null!;
    [Inject] GameConfig _config = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    Tween? _animation;
    /// <summary>The level, and the share of the way to the next one.</summary>
    float _levelProgress;

    public void Setup(int level, int experience, int ascension)
    {
        _animation?.Kill();
        ShowPrediction(false);
        Show(Progress(level, experience, ascension), ascension);
    }

    /// <summary>Counts from what the bar shows.</summary>
    /// <param name="isPredict">The hero is not there yet.</param>
    public void Refresh(int level, int experience, int ascension, bool isPredict)
    {
        _animation?.Kill();
        ShowPrediction(isPredict);
        _animation = Tween.Value(_levelProgress, Progress(level, experience, ascension), _DURATION, progress => Show(progress, ascension))
            .Ease(Eases.OutQuad).For(this);
    }

    float Progress(int level, int experience, int ascension)
    {
        int cost = Cost(ascension, level);
        return level >= Top(ascension) || cost == 0 ? level : level + (float)experience / cost;
    }

    void Show(float progress, int ascension)
    {
        _levelProgress = progress;
        int level = (int)(progress + .0001f), top = Top(ascension), cost = Cost(ascension, level);
        float part = Math.Max(0, progress - level);
        _levelText.Value = _localizationManager.FormatAsRawNumber(level);
        _maxLevelText.Value = $"/{_localizationManager.FormatAsRawNumber(top)}";
        _bar.Reset(level >= top ? 1 : part);
        _bar.Label = level >= top ? _localizationManager.GetText("bars.top_level") : _localizationManager.FormatAsScope((int)MathF.Round(part * cost), cost);
    }

    void ShowPrediction(bool on)
    {
        _levelText.Color = on ? Palette.Positive : Palette.Text;
        _predictIcon.SetActive(on);
    }

    int Top(int ascension) => _config.AscensionMaxLevelConfig.GetMaxLevelForAscension(ascension);
    int Cost(int ascension, int level) => _config.CreatureUpgradeCostsConfig.GetUpgradeCost(ascension, level);
}
