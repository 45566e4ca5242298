using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;

namespace Thornvale.Guilds;

/// <summary>The guild's titan of the day, the way into a fight, and who has hit him hardest.</summary>
public sealed class GuildTitanPanel(GuildsService guilds, GuildDetails guild, Gamestate gamestate, GuildTabs tabs, TitanRewards rewards, TitanChestsClaim claim,
    UserDetailsService userDetails, InGameNotificationsService notifications, ApplicationNavigation navigation, WindowStack windowStack, ToastManager2 toasts,
    CreatureWindowManager creatures, LocalizationManager texts, SignalBus signals, AnalyticsManager analytics, Lazy<GuildsScene> scene)
    : GuildPanelBase(guilds, userDetails), IGuildPanel
{
    public RaidBoss? Boss => guild.RaidBoss;
    public IReadOnlyList<TitanFightsPlayerData> PlayersList { get; private set; } = [];
    public TitanRewards Rewards => rewards;

    /// <summary>A titan of the past that still owes the player his chests.</summary>
    public RaidBoss? Debtor => guild.RaidBossHistory.AllItemsEnumerable.FirstOrDefault(boss => boss.PlayerPrizes.GetItem(gamestate.HeroId) != null);

    public bool IsBreak => Guilds.RaidBossBreakActive();
    bool HasKeys => Boss?.BattleConfig.GetPrice() is { } price && gamestate.GameItems.CanPay(price);
    public bool CanFight => HasKeys && !IsBreak;

    /// <summary>Who has fought for another guild today does not fight for this one.</summary>
    bool IsBlockedByOtherGuild => gamestate.GameProperties.LastTitanGuild is { } last && !string.IsNullOrWhiteSpace(last) && last != gamestate.ClanId;

    public bool Shows(GuildsScenePanelTab tab) => tab == GuildsScenePanelTab.TITAN;

    public override void Selected()
    {
        notifications.Clear(NotificationType.NEW_TITAN, NotificationType.ADDITIONAL_TITAN_KEY);
        base.Selected();
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(ValidateState));
        ValidateState();
    }

    protected override void ValidateState()
    {
        if (!Guilds.IsInGuild) return;
        PlayersList =
        [
            .. (Boss?.FightHistory.AllItemsEnumerable ?? []).Where(fight => fight.EndTimestamp > 0).GroupBy(fight => fight.PlayerId)
                .Select(fights => new TitanFightsPlayerData(fights.Key, Guilds.IsMemberExist(fights.Key) ? Guilds.GetMemberData(fights.Key, guild) : null,
                    fights.Sum(fight => fight.TitanReceiveDamage), fights.Count()))
                .OrderByDescending(player => player.TotalDamage),
        ];
        NotifyChanges();
        LoadRewards().Forget();
    }

    async Task LoadRewards()
    {
        if (rewards.GetTiers(TitanRewardType.GUILD).Count > 0 || Boss == null) return;
        var cancel = CancelOnDeselect();
        if ((await rewards.Load(cancel)).Success && !cancel.IsCancellationRequested) NotifyChanges();
    }

    public async Task FightButtonClicked()
    {
        if (IsBlockedByOtherGuild)
        {
            analytics.Send(analytics.GameEvents.TitanFightBlockage());
            await windowStack.Ask(new InformationWindow(windowStack)
            {
                Type = InformationWindow.WindowType.FAILURE,
                TitleIds = "guild.titans.error.invalid_guild.title", DescriptionIds = "guild.titans.error.invalid_guild.message",
            });
        }
        else if (Debtor != null) await ClaimRewardsButtonClicked();
        else if (Boss is { } boss) navigation.StartTitanBattle(new() { BattleConfig = boss.BattleConfig });
    }

    public void OnDisabledFightButtonClicked() => toasts.Show(!IsBreak
        ? new Toast { Description = "guild.titans.toast.not_enough_keys" }
        : new Toast
        {
            Description = "active_raid_boss.next_fight_toast",
            DescriptionParameters = [texts.FormatAsTimer(Math.Max(0, Guilds.GetRaidBossBreakTimer()), 2)],
        });

    /// <summary>What waits, or what there is to win.</summary>
    public Task RewardsButtonClicked()
    {
        if (Debtor != null) return ClaimRewardsButtonClicked();
        analytics.Send(analytics.GamePreparationEvents.TitanRewardView());
        tabs.Switch(GuildsScenePanelTab.TITAN_REWARDS_INDIVIDUAL);
        return Task.CompletedTask;
    }

    Task ClaimRewardsButtonClicked() => Debtor is { } titan ? claim.Open(titan) : Task.CompletedTask;

    /// <summary>Why it is worth while to hit a beaten titan.</summary>
    public Task ShowOverkillModeInfo()
    {
        analytics.Send(analytics.GameEvents.OpenTooltipEvent("Overkill"));
        return WindowsHelper.PushInfoWindow(windowStack, "tooltip.overkill_mode.label", "tooltip.overkill_mode.description");
    }

    public bool CanViewHistory => Guilds.IsActionPossible(GuildAction.VIEW_HISTORY);
    public Task OpenHistory() => scene.Value.OpenHistory();

    public Task ShowTitanInfo() => creatures.OpenGuildTitanWindow(Boss?.Titan);

    public Task ShowTeamButtonClicked(TitanFightsPlayerData player)
    {
        analytics.Send(analytics.GamePreparationEvents.GuildFightProfileView(Guilds.IsCurrentUser(player.UserId)));
        return Boss is { } boss ? windowStack.Push(new MemberFightsWindow(windowStack, [boss], player.UserId), CancelOnDeselect()) : Task.CompletedTask;
    }
}
