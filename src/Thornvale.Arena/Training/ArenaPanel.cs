using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Arena;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Arena.Training;

/// <summary>The yards in which heroes train while nobody looks.</summary>
public sealed class ArenaPanel(Func<ArenaSelectorPanel> choices, ArenaService arena, RootSceneHelper rootSceneHelper, BackButtonManager backButtonManager,
    PriceQuestion purchases, BattleInput input, ClaimRewardHelper rewards, Gamestate gamestate, GameConfig config, SignalBus signals,
    AnalyticsManager analytics, SoundsManager sounds, LocalizationManager texts) : SelectableModelBase, IChanges
{
    static readonly Currency[] Currencies = [CurrencyType.COIN, CurrencyType.GOLD];

    public event Action? OnChange;

    public WebContent Help { get; } = input.CreateHelp(WebViewHelpContent.ARENA);
    public IReadOnlyList<ArenaSlot> Slots => gamestate.Arena.ArenaSlots;

    public Creature? HeroIn(ArenaSlot slot) => slot.TrainingInProgress ? gamestate.HeroCollection.GetItem(slot.HeroId) : null;
    public bool IsFaster => arena.IsFaster;
    public int HighestSlotLevel => config.ArenaSlotsConfig.SlotsLevelConfig.Max(level => level.SlotLevel);

    /// <summary>After this level he must ascend before he learns more.</summary>
    public bool IsLastLevel(Creature hero) => hero.Level + 1 == HighestLevelOf(hero);
    public int HighestLevelOf(Creature hero) => config.AscensionMaxLevelConfig.GetMaxLevelForAscension(hero.Ascension);
    public float GetHourlyGain(ArenaSlot slot, Creature hero) => arena.GetHourlyGain(slot, hero);
    public float GetProgress(ArenaSlot slot, Creature hero, long now) => arena.GetProgress(slot, hero, now);

    /// <summary>Yards open one after the other.</summary>
    public bool CanUnlock(int slotId) => !Slots[slotId].Unlocked && Slots[slotId - 1].Unlocked;
    public Price UnlockCost(int slotId) => config.ArenaSlotsConfig.SlotsUnlockConfig[slotId].CostToUnlock;

    /// <summary>What makes a yard better; nothing for the best.</summary>
    public SlotUpgradeConfig? NextLevelOf(ArenaSlot slot) => config.ArenaSlotsConfig.SlotsUpgradeConfig.Find(upgrade => upgrade.SlotLevel == slot.SlotLevel + 1);

    /// <param name="parameters">A choice that the player has left for somewhere else, or nothing.</param>
    public Task Open(object? parameters) => parameters is ArenaSelectorPanel choice
        ? rootSceneHelper.SetupDefault(choice, choice.Bar, showTopBar: false, isPlusVisible: true, Currencies)
        : rootSceneHelper.SetupDefault(this, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: true, Currencies);

    public override void Selected()
    {
        base.Selected();
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));
    }

    /// <summary>The player chooses who trains there. Going back leads here again; from elsewhere he comes back to his choice.</summary>
    public Task Choose(int slotId)
    {
        var choice = choices();
        choice.Begin(slotId);
        return backButtonManager.GoOn(choice, Open);
    }

    /// <summary>A hero takes all levels that he has earned and goes on.</summary>
    public async Task<Result> Collect(int slotId)
    {
        var hero = HeroIn(Slots[slotId])?.Clone();
        var result = await arena.CollectHero(slotId, reassign: true);
        if (!result.Success || hero == null) return result;
        sounds.PlayUISound(UISoundId.ArenaLevelUpHero);
        analytics.Send(analytics.GamePreparationEvents.LevelUpEvent(hero.CreatureConfigId, hero.Id, hero.Ascension, hero.Level,
            gamestate.HeroCollection.GetItem(hero.Id)?.Level ?? hero.Level + 1, "arena_xp", hero.BloodStars));
        return result;
    }

    /// <summary>He leaves with what he has learnt, and can fight again.</summary>
    public Task<Result> BringHome(int slotId)
    {
        sounds.PlayUISound(UISoundId.ArenaCancelTraining);
        return arena.CollectHero(slotId, reassign: false);
    }

    /// <param name="deeds">What is done in each of several yards.</param>
    public Task<Result> DoAll(IEnumerable<Task<Result>> deeds) => rewards.ClaimAll(deeds, "arena");

    public Task<Result> Unlock(int slotId) => purchases.Buy(UnlockCost(slotId),
        "arena.slot_unlock_window.label", "arena.slot_unlock_window.content", "arena.slot_unlock_window.upgrade", "arena_unlock", () =>
        {
            analytics.Send(analytics.GamePreparationEvents.ArenaSlotUnlock(slotId));
            return arena.UnlockSlot(slotId);
        });

    public Task<Result> Upgrade(int slotId) => NextLevelOf(Slots[slotId]) is not { } next ? Task.FromResult(Result.Ok)
        : purchases.Buy(next.CostToUpgrade,
            "arena.slot_upgrade_window.label", "arena.slot_upgrade_window.content", "arena.slot_upgrade_window.label", "arena_upgrade", () =>
        {
            analytics.Send(analytics.GamePreparationEvents.ArenaSlotUpgrade(slotId, next.SlotLevel));
            return arena.UpgradeSlot(slotId);
        }, texts.FormatAsPercent(arena.GetGainOf(next)));
}
