namespace Thornvale.Heroes.Details.TotalStats;

public sealed class HeroTotalStatsWindowPresenter2 : WindowPresenter<HeroTotalStatsWindow2>
{
    [SceneField] RectTransform _window = null!;
    [SceneField] SceneObject _rows = null!, _treeHeading = null!;
    [SceneField] Template _row = null!;
    [SceneField] ActionButton _abbreviationsButton = null!;
    [Inject] ActiveFeaturesService _activeFeatures = null!;
    readonly List<HeroTotalStatPanelPresenter> _heroStatPanels = [];

    public override bool TransparentCurtain => HasModel && Model.TransparentMode;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_abbreviationsButton.Subscribe(Model.OpenAbbreviations));
        _window.StandBelow(Model.TransparentMode);
        var hasTrees = _activeFeatures.IsFeatureActive(Features.HERO_SKILL_TREE);
        _treeHeading.SetActive(hasTrees);
        foreach (var (place, stat) in HeroStats.All.Index())
        {
            if (place == _heroStatPanels.Count) _heroStatPanels.Add(_row.Instantiate<HeroTotalStatPanelPresenter>(_rows));
            _heroStatPanels[place].Setup(Model.Hero, stat, hasTrees);
        }
    }
}

public sealed class AbbreviationsWindowPresenter : WindowPresenter<AbbreviationsWindow>
{
    [SceneField] RectTransform _window = null!;
    [SceneField] ActionButton _totalStatsButton = null!;

    public override bool UseCurtain => false;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_totalStatsButton.Subscribe(Model.Close));
        _window.StandBelow(Model.AtBottom);
    }
}

static class WindowPlaces
{
    /// <summary>Above the bottom bar, where the hero's figure stays in sight, or in the middle.</summary>
    public static void StandBelow(this RectTransform window, bool below)
    {
        window.AnchorMin = window.AnchorMax = window.Pivot = new(.5f, below ? 0 : .5f);
        window.AnchoredPosition = new(0, below ? 190 : 0);
    }
}
