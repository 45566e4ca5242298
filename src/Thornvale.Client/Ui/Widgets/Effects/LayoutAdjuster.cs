using Thornvale.Client.Services.Switches;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Gives the place of a tab bar to what is below it while the shop is switched off.</summary>
public sealed class LayoutAdjuster : Component
{
    const float BelowTabs = 228, WithoutTabs = 136;

    [SceneField] SceneObject _tabBar = null!;
    [SceneField] RectTransform _tabContent = null!;
    [Inject] ActiveFeaturesService _activeFeaturesService = null!;

    protected override void Awake() => ApplyLayout();

    public void ApplyLayout()
    {
        var closed = _activeFeaturesService.IsFeatureActive(Features.DISABLE_SHOP);
        _tabBar.SetActive(!closed);
        _tabContent.OffsetMax = _tabContent.OffsetMax with { Y = closed ? -WithoutTabs : -BelowTabs };
    }
}
