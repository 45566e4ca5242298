using Thornvale.Client.Contracts.Guilds;

namespace Thornvale.Guilds;

public sealed class GuildTitanRewardsPanelPresenter : PanelBase<GuildTitanRewardsPanel>
{
    [SceneField] TitanHead _head = null!;
    [SceneField] LocalizableText _damage = null!;
    [SceneField] RecycledRows _tiers = null!;
    [SceneField] SceneObject _loading = null!;
    [SceneField] Template _tier = null!;
    [Inject] LocalizationManager _texts = null!;

    public override void Initialize() => _tiers.SetViews<TitanDamageTierPresenter, GuildTitanDamageTier>(_tier, (row, tier) => row.Setup(tier, Model));

    protected override void BindModel() => Follow(Model, Refresh);

    void Refresh()
    {
        if (Model.Boss is { } boss) _head.Setup(boss);
        var damage = _texts.FormatAsNumber(Model.Damage);
        if (Model.DisplayedRewardType == TitanRewardType.GUILD) _damage.SetIdsWithParams("guild.titans.rewards.guild_damage_label", [damage]);
        else _damage.SetIdsWithParams("guild.titans.rewards.individual_damage_label", [damage, _texts.FormatAsRawNumber(Model.OwnFights)]);
        _loading.SetActive(Model.Tiers.Count == 0);
        _tiers.SetContent(Model.Tiers, tier => (Model.DisplayedRewardType, tier.Tier));
    }
}
