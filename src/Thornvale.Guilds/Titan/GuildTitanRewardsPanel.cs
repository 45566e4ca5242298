using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;

namespace Thornvale.Guilds;

/// <summary>What the titan's chests ask for and hold: the player's own, or the guild's. A new titan leads back to its own page.</summary>
public sealed class GuildTitanRewardsPanel(GuildsService guilds, GuildDetails guild, GuildTabs tabs, TitanRewards rewards,
    LocalizationManager texts, WindowStack windowStack) : SelectableModelBase, IGuildPanel, IChanges
{
    int? _titan;

    public event Action? OnChange;

    public RaidBoss? Boss => guild.RaidBoss;
    public TitanRewardType DisplayedRewardType => tabs.Current == GuildsScenePanelTab.TITAN_REWARDS_GUILD ? TitanRewardType.GUILD : TitanRewardType.INDIVIDUAL;
    public IReadOnlyList<GuildTitanDamageTier> Tiers => rewards.GetTiers(DisplayedRewardType);
    public GuildTitanDamageTier? Reached => rewards.GetReached(DisplayedRewardType);
    public long Damage => rewards.GetDamage(DisplayedRewardType);
    public int OwnFights => rewards.OwnFights;

    public bool Shows(GuildsScenePanelTab tab) => tab is GuildsScenePanelTab.TITAN_REWARDS_INDIVIDUAL or GuildsScenePanelTab.TITAN_REWARDS_GUILD;

    public override void Selected()
    {
        _titan = Boss?.Id;
        guilds.OnGuildDataChanged += Update;
        tabs.Changed += NotifyChanges;
        DisposeOnDeselect(new GenericDisposable(() =>
        {
            guilds.OnGuildDataChanged -= Update;
            tabs.Changed -= NotifyChanges;
        }));
        Load().Forget();
    }

    async Task Load()
    {
        var cancel = CancelOnDeselect();
        var loaded = await rewards.Load(cancel);
        if (cancel.IsCancellationRequested) return;
        NotifyChanges();
        if (!loaded.Success) await WindowsHelper.PushErrorWindow(windowStack, loaded.Error);
    }

    void Update()
    {
        if (Boss?.Id == _titan) NotifyChanges();
        else tabs.Switch(GuildsScenePanelTab.TITAN);
    }

    public string NameOf(GuildTitanDamageTier tier) => LocalizationHelper.GetTitanRewardChestName(tier.Tier, DisplayedRewardType);

    public string DamageOf(GuildTitanDamageTier tier) =>
        texts.GetText(tier.Tier == 1 ? "guild.titans.chest.tier_damage_top" : "guild.titans.chest.tier_damage_range", texts.FormatAsNumber(tier.DamageMin),
            texts.FormatAsNumber(tier.DamageMax));

    /// <summary>What may be in a chest.</summary>
    public Task DisplayRewards(GuildTitanDamageTier tier) => windowStack.Push(new GenericContentWindow(windowStack)
    {
        Title = NameOf(tier),
        Content = new DetailCard(NameOf(tier)) { Look = new(TitanRewards.GetPicture(tier.Tier)), Description = DamageOf(tier), Contents = tier.Rewards },
        Option2 = ButtonConfigHelper.Ok("guild.button.ok"),
    }, CancelOnDeselect());

    void NotifyChanges() => OnChange?.Invoke();
}
