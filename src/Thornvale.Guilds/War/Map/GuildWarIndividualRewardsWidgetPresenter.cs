namespace Thornvale.Guilds.War;

/// <summary>The chest that the player's own points fill, on the map. It opens to tell where they come from.</summary>
public sealed class GuildWarIndividualRewardsWidgetPresenter : PanelBase<GuildWarIndividualRewards>
{
    const float TransitionTime = .3f;

    [SceneField] Button _chest = null!;
    [SceneField] Text _amount = null!;
    [SceneField] SceneObject _glow = null!;
    [SceneField] ChangePreviewBarPresenter _progress = null!;
    [SceneField] DotCounterComponent _waiting = null!;
    [SceneField] SignButton _expander = null!, _rules = null!;
    [SceneField] CanvasGroup _details = null!;
    [SceneField] GuildWarIndividualPointTracker _points = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GuildWarsFeature _feature = null!;
    bool _isExpanded;

    protected override void BindModel()
    {
        DisposeOnUnbind(_chest.Subscribe(() => _feature.Open(GuildWarsFeaturePanel.REWARDS, GuildWarRewardsMainPanel.NewestWar)));
        DisposeOnUnbind(_rules.Subscribe(Model.ShowRules));
        DisposeOnUnbind(_expander.Subscribe(Toggle));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _amount.Value = _texts.FormatAsScope(Model.CurrentPoints, Model.PointsForChest);
        _progress.Value = Math.Min(1, Model.CurrentPoints / (float)Math.Max(1, Model.PointsForChest));
        _glow.SetActive(Model.WaitingChests > 0);
        _waiting.Setup(Model.WaitingChests);
        _points.Setup(Model.UserPoints, Model.PointsRules);
    }

    async Task Toggle()
    {
        _isExpanded = !_isExpanded;
        _details.Object.SetActive(true);
        _ = _expander.Object.Rect.RotateTo(_isExpanded ? 180 : 0, TransitionTime);
        await _details.FadeTo(_isExpanded ? 1 : 0, TransitionTime).Wait(Lifetime);
        _details.Object.SetActive(_isExpanded);
    }
}
