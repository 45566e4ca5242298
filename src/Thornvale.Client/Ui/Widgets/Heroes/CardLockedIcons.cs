using Thornvale.Core.Model.State;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Small signs on a hero's card of what else he does. They hold nobody back.</summary>
public sealed class CardLockedIcons : Component
{
    static readonly CapturingFeature[] Shown =
    [
        CapturingFeature.HERO_LOCKED, CapturingFeature.TRAINING_ARENA, CapturingFeature.PVP_DEFENDER, CapturingFeature.FUSION_INFO, CapturingFeature.FUSION_LOCK, CapturingFeature.GUILD_WAR_TEAM,
    ];

    /// <summary>In the order of the features.</summary>
    [SceneField] SceneObject[] _icons = [];

    public void Setup(IReadOnlyList<CapturingFeature> lockedBy)
    {
        foreach (var (icon, feature) in _icons.Zip(Shown)) icon.SetActive(lockedBy.Contains(feature));
    }
}
