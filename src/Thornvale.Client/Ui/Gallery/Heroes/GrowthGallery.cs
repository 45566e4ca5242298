using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Gallery;

/// <summary>A page of the gallery: a hero's statistics and skills, and what he wins.</summary>
public sealed class GrowthGallery : Component
{
    [SceneField] HeroKind _kind = null!;
    [SceneField] HeroDetailStats _stats = null!;
    [SceneField] SummaryLevelIncreasePresenter _level = null!;
    [SceneField] SummaryStatIncreasePresenter[] _gains = [];
    [SceneField] ClaimableReward[] _rewards = [];
    [Inject] GameConfig _config = null!;

    protected override void Awake()
    {
        var items = GallerySamples.Items(_config);
        _kind.Setup("sylvenna", CreatureRarity.LEGENDARY, CreatureClass.GUARDIAN);
        _config.SkillsConfig.Skills.Add(new AttackSkillConfig { SkillId = "gallery", IconId = "skill_backstab" });
        _stats.Setup(new()
        {
            Health = 5200, Attack = 730, Defense = 410, SpeedGainFactor = 104, ManaGainFactor = 12, CriticalChanceFactor = .25f, CriticalDamageFactor = 1.5f, Resistance = 55,
            Accuracy = 20,
            EquipmentStats = new() { Health = 1200, Attack = 130, SpeedGainFactor = 12, Resistance = 15 }, SkillTreeStats = new() { Defense = -10 }, SkillConfigId = "gallery",
        }, ShowHeroDetailsStatsType.EXTENDED_BASIC);
        _level.Setup(TileColor.GREEN, 12, 15);
        _level.AnimateLevelCollected(12, 15);
        _gains[0].Setup(Statistics.HEALTH, 4100, 5200);
        _gains[1].Setup(Statistics.SPEED, 104);
        foreach (var reward in _rewards) reward.Setup(items[0], claimed: false);
        _rewards[1].Claim().Forget();
    }
}
