using Thornvale.Client.Services.Arena;
using Thornvale.Client.Services.Refresh;

namespace Thornvale.Arena.Pvp;

/// <summary>Chests for so many battles a day. What was left in them yesterday comes with the next visit.</summary>
public sealed class DailyArenaChestsPanel(PvpService service, Gamestate gamestate, RefreshTimer refreshTimer, SignalBus signals,
    WindowStack windowStack, LocalizationManager texts, ToastMessageCreator toasts, AnalyticsManager analytics, NavigationManager screens, MainLoop loop)
    : SelectableModelBase, IChanges
{
    /// <summary>Until when the chests count that were loaded.</summary>
    long _day;
    bool _claimsLeft;

    public event Action? OnChange;

    /// <summary>Nothing until the server has told.</summary>
    public DailyArenaChestsProgress? Progress { get; private set; }

    public override void Selected()
    {
        DisposeOnDeselect(refreshTimer.AddListener(new() { Name = "pvp-daily-chests", Condition = time => gamestate.ArenaDailyChestsData.ResetTimestamp < time }));
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(() =>
        {
            if (gamestate.ArenaDailyChestsData.ResetTimestamp != _day) Load().Forget();
        }));
        Load().Forget();
    }

    /// <summary>What is in a chest, or all of it once it was earned.</summary>
    public Task Open(DailyArenaThresholdChest chest) => chest is { CanBeClaimed: true, Claimed: false } ? Claim(chest) : ShowThresholdPrizes(chest);

    async Task Load()
    {
        _day = gamestate.ArenaDailyChestsData.ResetTimestamp;
        var cancel = CancelOnDeselect();
        var loaded = await service.GetDailyArenaChestsProgress(cancel);
        if (!loaded.Success || cancel.IsCancellationRequested) return;
        Progress = loaded.Data;
        OnChange?.Invoke();
        if (_claimsLeft || !Progress!.HasWaitingRewardsFromPreviousDay) return;
        _claimsLeft = true;
        try
        {
            await loop.Until(() => !screens.InTransition); // he may be on his way to a fight
            if (!cancel.IsCancellationRequested) await ClaimLeft();
        }
        finally { _claimsLeft = false; }
    }

    async Task ClaimLeft()
    {
        var left = await service.ClaimPreviousDailyChests();
        if (!left.Success)
        {
            await WindowsHelper.PushErrorWindow(windowStack, left.Error);
            return;
        }
        analytics.Send(analytics.PvpEvents.DailyChestRewardClaimed(left.Data!, "DAY_BEFORE"));
        await windowStack.Push(new DetailedMessage(windowStack, toasts)
        {
            Title = texts.GetText("pvp.arena_chest.unclaimed_prize_window.header"),
            Message = texts.GetText("pvp.arena_chest.unclaimed_prize_window.description"),
            RewardTitle = texts.GetText("pvp.arena_chest.unclaimed_prize_window.presents_label"),
            Rewards = left.Data!,
        });
    }

    async Task Claim(DailyArenaThresholdChest chest)
    {
        await windowStack.Push(new ClaimChestRewardWindow(windowStack)
        {
            Title = "pvp.arena_chest.name", Location = CreatureWindowLocation.PVP,
            Source = EquipmentObtainAnalyticHelper.From.ARENA_CHEST, ChestName = $"pvp_daily_arena_chest_{chest.Threshold}",
            GetPrizes = async () =>
            {
                var prizes = await service.ClaimDailyChest(chest.Threshold);
                if (prizes.Success) analytics.Send(analytics.PvpEvents.DailyChestRewardClaimed(prizes.Data!, $"{chest.Threshold}"));
                await Load();
                return prizes;
            },
        });
    }

    Task ShowThresholdPrizes(DailyArenaThresholdChest chest) => windowStack.Push(new GenericContentWindow(windowStack)
    {
        Title = "pvp.arena_chest.info_window.header",
        Content = new DetailCard("pvp.arena_chest.name")
        {
            Look = new(ChestPicture(chest)),
            Description = texts.GetText("pvp.arena_chest.info_window.current_attacks.label", $"{chest.Threshold}"),
            Contents = chest.Rewards,
        },
        Option1 = ButtonConfigHelper.Ok("global.confirm_window.ok"),
    });

    /// <summary>Each one is better than the one before.</summary>
    public string ChestPicture(DailyArenaThresholdChest chest) => (Progress?.Chests.Count(other => other.Threshold < chest.Threshold) ?? 0) switch
    {
        0 => "item_chest_common_icon",
        1 => "item_chest_rare_icon",
        _ => "item_chest_epic_icon",
    };
}
