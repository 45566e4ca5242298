using Thornvale.Battles.Modes;
using Thornvale.Battles.Modes.Hex;
using Thornvale.Battles.MultiBattle;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Summary;

/// <summary>What a battle has brought, and where the player goes from here.</summary>
public sealed class BattleSummaryPanel(BattleMode mode, BattleRun run, BattleResults results, SummaryServices services, MBBattleSummaryOverlay? nextBattle = null)
    : SelectableModelBase, IChanges
{
    public BattleRun Run => run;
    public BattleResults Results => results;
    public MBBattleSummaryOverlay? NextBattle => nextBattle;
    public QuickBattles? QuickBattles => mode.RepeatedBattles?.QuickBattles;

    /// <summary>What would have brought more, and may have.</summary>
    public IEnumerable<AccountBoostItem> Boosts => services.TopBar.Boosts.Take(2);
    public bool IsWon => results.Result == BattleStatus.WON;
    public bool IsCompetition => results.EventDamage != null;
    public bool IsTitan => run.Config.BattleType == BattleType.TITAN;

    /// <summary>Whoever guards a map's way grows weaker from his first victory to his first defeat.</summary>
    public bool IsSiege => run is { Stars: <= 0, Config.BattleType: BattleType.HEX_MAP or BattleType.DUNGEON };

    /// <summary>Who takes a bow.</summary>
    public IReadOnlyList<Creature> Team =>
        services.Heroes.GetCreatures(IsCompetition ? results.HeroTeamFightData.Select(hero => hero.HeroId) : results.HeroChanges.Select(change => change.HeroId));

    /// <summary>Dragons and boosters are listed behind the heroes, under ids that no hero has.</summary>
    public long DragonDamage => DamageOf(helper => helper == TeamCommander.PLAYER_COMMANDER_ID);
    public long BoosterDamage => DamageOf(helper => helper > TeamCommander.PLAYER_COMMANDER_ID);
    public long TeamDamage => DamageOf(_ => true);
    long DamageOf(Func<int, bool> who) => results.HeroTeamFightData.Where(data => who(data.HeroId)).Sum(data => (long)data.DealtDamage);

    /// <summary>Only the first time: whoever comes back finds all as it was.</summary>
    public bool PlayAnimation { get; } = !results.AlreadySeen;

    public bool OffersRetry => mode.OffersRetry;
    public bool CanRetry => mode.CanFightAgain(run);

    /// <summary>The player has something else now: energy, tickets, a boost. Or he has sold a prize.</summary>
    public event Action? OnChange;

    public override void Selected()
    {
        base.Selected();
        results.AlreadySeen = true;
        MarkSoldGear();
        DisposeOnDeselect(services.Signals.Subscribe<OnGamestateChangedSignal>(() =>
        {
            MarkSoldGear();
            OnChange?.Invoke();
        }));
        services.Sounds.PlayMusic(Music.None);
    }

    /// <summary>The player may have sold some of it on another screen, or in a window before this one.</summary>
    void MarkSoldGear()
    {
        foreach (var gear in results.Prizes.OfType<GearRewardItem>())
            if (gear is { Status: RewardStatus.ACQUIRED, LinkedGearId: > 0 } && !services.Items.IsSellableGear(gear, out _)) gear.Status = RewardStatus.SOLD;
    }

    public override void Deselected()
    {
        services.ToolTips.Hide();
        base.Deselected();
    }

    /// <summary>For how many more there was room. Nothing helps those who have lost more than another hero, if one of theirs can come.</summary>
    public int EmptyPlaces
    {
        get
        {
            if (IsWon || IsCompetition || IsTitan || !mode.GivesHints) return 0;
            var (team, rules) = (run.Team.GetNonEmptyHeroesIds(), mode.Rules);
            return Math.Min(run.Team.Heroes.Length - team.Length, services.Heroes.GetCreatures().Count(hero => !team.Contains(hero.Id) && rules.CanJoin(hero)));
        }
    }

    /// <summary>For those who have lost.</summary>
    public HeroHint? HintFor(Creature hero) => IsWon || !mode.GivesHints ? null : services.Hints.GetHintFor(hero, results.BattleGuid);

    public bool HasHints => !IsCompetition && Team.Any(hero => HintFor(hero) != null);

    public void Follow(HeroHint hint, Creature hero)
    {
        services.Analytics.Send(services.Analytics.GamePreparationEvents.VictoryScreenEvent(GamePreparationEvents.VictoryScreenClick.TIP,
            results.BattleGuid, run.Config.BattleType, hint.Type, hero.CreatureConfigId, hero.Id));
        services.Navigation.OpenHeroes(new() { OpenMode = hint.OpenMode, HeroId = hero.Id });
    }

    /// <summary>The next battle shall be a quick one, or not.</summary>
    public void ToggleTicket() => QuickBattles?.Toggle(run);

    public Task ShowBoost(AccountBoostItem boost) => services.TopBar.BoostClicked(boost);
    public Creature? Find(int heroId) => services.Heroes.GetCreature(heroId);
    public Task Continue() => mode.Continue();
    public Task Retry() => mode.Retry();
    public Task EditTeam() => mode.EditTeam();
    public Task ShowRules() => mode.ShowRules();
    public Task ShowStats() => mode.ShowStats();
    public Task ShowHero(Creature hero) => services.Input.ShowHero(hero, CreatureWindowLocation.OfSummary(run.Config.BattleType));

    /// <summary>Tells about a prize. Gear can be sold at once.</summary>
    public async Task OpenPrize(RewardItem prize)
    {
        if (!services.Items.IsSellableGear(prize, out var gear))
        {
            await services.Items.OpenItemWindowAsync(prize, BattleInput.SUMMARY);
            return;
        }
        Report(GamePreparationEvents.SellAfterBattleAction.View);
        var sold = await services.Items.OpenSellableGearWindowAsync((GearRewardItem)prize);
        Report(sold ? GamePreparationEvents.SellAfterBattleAction.Sell : GamePreparationEvents.SellAfterBattleAction.Keep);

        void Report(GamePreparationEvents.SellAfterBattleAction action) => services.Analytics.Send(services.Analytics.GamePreparationEvents.SellAfterPopup(
            action, $"{gear.Set}_{gear.SlotType}", 0, gear.Rarity, gear.Stars, "after_battle", gear.Id,
            EquipmentObtainAnalyticHelper.From.Battle(run.Config.BattleType, run.Difficulty), false));
    }
}
