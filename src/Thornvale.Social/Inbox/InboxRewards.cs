using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Inbox;

namespace Thornvale.Social.Inbox;

/// <summary>What waits in the inbox, as the player wants to see it. He collects it piece by piece, as long as there is room for it.</summary>
public sealed class InboxRewards(
    InboxService inbox,
    HeroCollectionService heroes,
    HeroPlaces heroPlaces,
    NotEnoughSpaceHelper space,
    FilterWindowManager filterWindows,
    ItemTooltipHelper itemWindows,
    WindowStack windowStack,
    ToastManager2 toasts,
    ToastMessageCreator prizeToasts,
    ClaimRewardHelper rewards,
    AnalyticsManager analytics,
    EquipmentObtainAnalyticHelper equipmentObtained,
    SignalBus signalBus,
    MainLoop loop,
    Gamestate gamestate,
    GameConfig config) : SelectableModelBase, IChanges
{
    public enum SortOption { NONE, ASCENDING, DESCENDING }

    /// <summary>Between the answer and the prize, so that the eye can follow.</summary>
    const float Pause = .2f;

    readonly InboxFilter _filter = new();

    public event Action? OnChange;

    public IReadOnlyList<WaitingReward> FilteredRewards { get; private set; } = [];
    /// <summary>Those for which there is room. What needs a place comes first, before a chest fills it.</summary>
    public IEnumerable<WaitingReward> Collectable => FilteredRewards.GroupBy(reward => config.GameItemsConfig.GetCategory(reward.Item.Name))
        .OrderBy(kind => FreePlaces(kind.Key)).SelectMany(kind => kind.Take(FreePlaces(kind.Key)));
    public int Count => gamestate.InboxRewardsCollection.Keys.Length;
    public int Capacity => gamestate.InboxRewardsCollection.Capacity;
    public bool FilterApplied => _filter.FilterApplied;
    /// <summary>By the time that is left, or else the newest first.</summary>
    public SortOption Sort { get; private set; }

    public override void Selected()
    {
        DisposeOnDeselect(signalBus.Subscribe<OnGamestateChangedSignal>(Refresh));
        Refresh();
    }

    // The list

    public void Reset()
    {
        _filter.Reset();
        Sort = SortOption.NONE;
    }

    /// <summary>What ends first comes first, and with the next click last.</summary>
    public void SortRewards()
    {
        Sort = Sort == SortOption.ASCENDING ? SortOption.DESCENDING : SortOption.ASCENDING;
        Refresh();
    }

    public async Task OpenFiltersWindow()
    {
        if (await filterWindows.CreateInboxFilterWindow(_filter).Choose()) Refresh();
    }

    void Refresh()
    {
        FilteredRewards = [.. Order(_filter.Filter(gamestate.InboxRewardsCollection.AllItemsEnumerable, config.GameItemsConfig))];
        OnChange?.Invoke();
    }

    /// <summary>Offers stand above all else, unless time decides.</summary>
    IEnumerable<WaitingReward> Order(IEnumerable<WaitingReward> rewards)
    {
        return rewards.OrderBy(reward => Sort == SortOption.NONE ? 0 : Time(reward))
            .ThenByDescending(reward => reward.Type == WaitingRewardType.SPECIAL_OFFER ? int.MaxValue : reward.Id)
            .ThenBy(Time)
            .ThenByDescending(reward => reward.Item.Name, StringComparer.Ordinal);

        long Time(WaitingReward reward) => Sort == SortOption.ASCENDING ? reward.ValidTimestamp : -reward.ValidTimestamp;
    }

    // A reward

    public Task RewardTooltip(RewardItem reward) => itemWindows.OpenItemWindowAsync(reward, CreatureWindowLocation.INBOX);

    public Task<Result> CollectAll() => rewards.ClaimAll(Collectable.Select(CollectReward), "inbox");

    public async Task<Result> CollectReward(WaitingReward reward)
    {
        analytics.Send(analytics.GamePreparationEvents.InboxCollectEvent(reward.Item.Name, reward.Item.Amount, reward.Type));
        var room = await MakeRoom(config.GameItemsConfig.GetCategory(reward.Item.Name));
        return room is { Success: true, Data: true } ? await Receive(reward) : new(room.Error);
    }

    int FreePlaces(GameItemCategory category) => category switch
    {
        GameItemCategory.GEAR => space.FreePlacesForGear,
        GameItemCategory.HERO => heroes.GetCapacityLeft(0),
        GameItemCategory.RELIC => gamestate.RelicsCollection.Capacity - gamestate.RelicsCollection.UnusedCount,
        _ => int.MaxValue,
    };

    /// <returns>Whether there is room now.</returns>
    async Task<Result<bool>> MakeRoom(GameItemCategory category)
    {
        // For a relic the server says what is missing, and also when all are taken, since then the player cannot answer.
        if (FreePlaces(category) > 0 || category == GameItemCategory.RELIC || rewards.IsClaimingAll) return new(true);
        if (category == GameItemCategory.GEAR) return Refuse("gear.toast.equipment_full");
        if (!heroes.CanExpandStorage(0)) return Refuse("heroes.toast.max_collection");
        var expansion = await heroPlaces.Expand(0);
        return expansion.Success ? new(!heroes.IsStorageFull(0)) : new(expansion.Error);
    }

    Result<bool> Refuse(string reason)
    {
        toasts.Show(new Toast { Description = reason });
        return new(false);
    }

    async Task<Result> Receive(WaitingReward reward)
    {
        var answer = await inbox.CollectReward(reward.Id);
        if (answer is { Success: true, Data: { } prize }) ShowPrize(prize, EquipmentObtainAnalyticHelper.From.Inbox(reward.Type)).Forget();
        return new(answer.Error);
    }

    async Task ShowPrize(RewardItem prize, string source)
    {
        if (rewards.IsClaimingAll)
        {
            equipmentObtained.Send(prize, source);
            rewards.ShowClaimRewards([prize], source);
            return;
        }
        await loop.Delay(Pause);
        if (prize is ChestReward chest && config.GameItemsConfig.GetCategory(chest.Name) == GameItemCategory.CHEST_GEAR)
        {
            await windowStack.Push(new ClaimChestRewardWindow(windowStack)
            {
                Title = LocalizationHelper.GameItemName(chest.Name), GetPrizes = ClaimChestRewardWindow.Given(chest.Rewards), Source = source,
                Location = CreatureWindowLocation.INBOX,
            });
            return;
        }
        equipmentObtained.Send(prize, source);
        prizeToasts.CreateRewardAddToast(prize);
    }
}
