using Thornvale.Client.Contracts.Guilds;

namespace Thornvale.Guilds;

/// <summary>Who the titan is, and how he feels. The guild's chests stand where his health has to sink.</summary>
public sealed class TitanHead : Component
{
    [SceneField] LevelBadge _level = null!;
    [SceneField] TitleRibbon _name = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] ChangePreviewBarPresenter _health = null!;
    [SceneField] Text _left = null!;
    [SceneField] TitanChests _chests = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] TitanRewards _rewards = null!;
    int? _shown;

    public void Setup(RaidBoss boss)
    {
        var isAnother = boss.Id != _shown;
        _shown = boss.Id;
        var titan = boss.Titan;
        (_level.Level, _level.TileColor) = (titan.Level, titan.Color);
        _name.TitleIds = LocalizationHelper.CreatureName(titan.CreatureConfigId);
        _stars.Count = titan.Ascension;
        var left = Math.Max(0, titan.StartHealth);
        var part = titan.Health > 0 ? left / (float)titan.Health : 0;
        if (isAnother) _health.Reset(part);
        else _health.Value = part;
        _left.Value = _texts.GetText("guild.titans.health", _texts.FormatAsNumber(left), _texts.FormatAsNumber(titan.Health));
        var damage = _rewards.GetDamage(TitanRewardType.GUILD);
        _chests.Setup([.. _rewards.GetTiers(TitanRewardType.GUILD)
            .Select(tier => (Math.Clamp(1 - tier.DamageMin / (float)Math.Max(1, titan.Health), .04f, .96f), tier.Tier, damage >= tier.DamageMin))]);
    }
}
