namespace Thornvale.Client.Ui.Widgets;

/// <summary>Small signs on a hero's card of what else he does. They hold nobody back.</summary>
public sealed class CardLockedIcons : Component
{
    static readonly CapturingFeature[] Shown =
    [
        CapturingFeature.HERO_LOCKED, CapturingFeature.TRAINING_ARENA, CapturingFeature.PVP_DEFENDER, CapturingFeature.FUSION_INFO,
        CapturingFeature.FUSION_LOCK, CapturingFeature.GUILD_WAR_TEAM,
    ];

    /// <summary>In the order of the features.</summary>
    [SceneField] SceneObject[] _icons = [];
    [Inject] GameConfig _config = null!;

    /// <param name="hero">Nobody for a card without signs.</param>
    public void Setup(Creature? hero)
    {
        foreach (var (icon, feature) in _icons.Zip(Shown)) icon.SetActive(hero != null && Does(hero, feature));
    }

    bool Does(Creature hero, CapturingFeature feature) =>
        feature == CapturingFeature.FUSION_INFO ? _config.RecipesConfig.IsIngredient(hero.CreatureConfigId) : hero.LockedBy.Contains(feature);
}
