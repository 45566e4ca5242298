using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Maps;
using Field = Thornvale.Core.Model.Config.HexMapTileConfig.FieldType;

namespace Thornvale.Maps.HexMaps.Stars;

/// <summary>The stars won on a map, and the chests that they open.</summary>
public sealed class StarsRewardsPanel(
    HexMapService hexMapService,
    RegionService regionService,
    ChangeStarsBarLockStateMessage changeLockState,
    GameConfig config,
    WindowStack windowStack,
    ToastMessageCreator toasts,
    ItemTooltipHelper itemTooltips,
    LocalizationManager texts,
    AnalyticsManager analytics,
    IOnboardingState onboarding)
{
    /// <param name="Stars">What it takes.</param>
    public sealed record Chest(int Stars, bool Ready, bool Claimed);

    HexMapState? _state;

    public event Action? Changed;

    public bool Visible { get; private set; }

    /// <summary>The player has come for a chest.</summary>
    public bool IsWanted { get; set; }

    /// <summary>A hand shows the next chest, as soon as it can be opened: to whoever has come for it, and to newcomers.</summary>
    public bool PointsAtChest => Visible && !Collapsed && CanOpenChest &&
        (IsWanted || Key.Difficulty == Difficulty.NORMAL && Map.Tiles.Exists(tile => tile.Tags.Contains(TileTags.Hand)));

    /// <summary>What the chest still takes for which the player has come.</summary>
    public int MissingStars => IsWanted && !CanOpenChest && Chests.FirstOrDefault(chest => !chest.Claimed) is { } next ? next.Stars - CurrentStars : 0;

    /// <summary>The player wants to see more of the map. Each region remembers it, in each difficulty.</summary>
    public bool Collapsed => !IsWanted && regionService.GetRegion(Key.Id, Key.Difficulty) is { BarCollapsed: true };
    public bool CanOpenChest => Chests.Any(chest => chest is { Ready: true, Claimed: false });
    public int CurrentStars { get; private set; }
    public int MaxStars { get; private set; }
    public IReadOnlyList<Chest> Chests { get; private set; } = [];

    public HexMapKey Key => new(_state!.Id, _state.Difficulty);
    HexMapConfig Map => hexMapService.HexMapConfig(_state!.Id)!;
    List<HexMapTileConfig> Battles => Map.Tiles.FindAll(tile => tile.Type == Field.Battle);
    StarsMapConfig? Config => config.StarsProgressConfig.Maps.Find(map => map.Id == _state!.Id && map.Difficulty == _state.Difficulty);

    public void Setup(HexMapState state)
    {
        _state = state;
        Visible = Map.MapType is MapType.CAMPAIGN or MapType.DUNGEON && !onboarding.IsActive;
        MaxStars = Battles.Count * Map.MaxStarsPerBattleCount;
        CurrentStars = Battles.Sum(tile => Math.Max(0, state.GetGradeCompletion(tile.Name)));
        Chests = [.. Config?.Tiers.Select(tier => new Chest(tier.Stars, CurrentStars >= tier.Stars, state.GetTierRewardState(tier.Stars))) ?? []];
        Changed?.Invoke();
    }

    public async Task CollapseAction()
    {
        var collapsed = !Collapsed;
        IsWanted = false;
        await changeLockState.SendAsync(new() { HexMapId = Key.Id, Difficulty = Key.Difficulty, Collapsed = collapsed });
        Changed?.Invoke();
    }

    public Task ShowInfoAction() => windowStack.Push(StarsChallengeInfoWindow.ForBattles(windowStack,
        [.. Battles.Select(tile => config.BattleActionsConfig.GetBattleActionConfig(tile.ActionId, Key.Difficulty)).OfType<BattleConfig>()]));

    /// <summary>Opens a chest that is ready, the last one with a celebration, and tells what is in one that is not.</summary>
    public async Task<Result> RewardClickedAction(int stars)
    {
        var index = Chests.ToList().FindIndex(chest => chest.Stars == stars);
        if (Chests[index].Claimed) return Result.Ok;
        if (!Chests[index].Ready)
        {
            Report(StarsEvents.StarChallengeAction.VIEW, index + 1);
            await windowStack.Push(new TierRewardsWindow(windowStack, itemTooltips, Config!.Tiers[index], Key.Id, stars - CurrentStars));
            return Result.Ok;
        }
        IsWanted = false;
        Changed?.Invoke();
        var opened = await hexMapService.ClaimStarReward(Key, stars);
        if (!opened.Success) return opened;
        var rewards = opened.Data!;
        Report(StarsEvents.StarChallengeAction.CLAIM, index + 1);
        if (index < Chests.Count - 1) toasts.CreateRewardAddToast(rewards);
        else await windowStack.Push(new ClaimChestRewardWindow(windowStack)
        {
            Title = "hexmap.stars.reward_info_window.label",
            Note = $"{StringExtensions.STAR_IMAGE}{stars} · {texts.GetText("game_item.star_region_chest.name", $"region.{Key.Id}.in_sentence")}",
            GetPrizes = ClaimChestRewardWindow.Given(rewards), Source = "stars", Location = CreatureWindowLocation.HEX_MAP,
        });
        return opened;
    }

    void Report(string action, int tier)
    {
        var isDungeon = Map.MapType == MapType.DUNGEON;
        analytics.Send(analytics.StarsEvents.OpenStarReward(_state!.Difficulty, action, isDungeon ? StarsEvents.Mode.DUNGEON : StarsEvents.Mode.CAMPAIGN,
            _state.Id, config.RegionsMapConfig.FindIndex(region => region.MapId == _state.Id), tier));
    }
}
