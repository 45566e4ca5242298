using Thornvale.Client.Services.Teams;

namespace Thornvale.Client.Services.Battles;

/// <summary>
/// A battle that is fought again and again by itself. This knows the one run that there is: whose turn it is to learn, what it has brought, and when it is enough.
/// </summary>
public sealed class MultiBattleService(Gamestate gamestate, GameConfig config, PlayerTeamsService teams)
{
    const string Ticket = "multibattle_ticket";

    readonly List<RewardItem> _prizes = [];
    readonly Dictionary<int, int> _experience = [];
    MultiBattleOptions _options = new(0, [], new());
    Team _team = new();

    /// <summary>They had nothing left to learn when the run began, and fight in it all the same.</summary>
    HashSet<int> _farmers = [];
    bool _continueWithoutLearning;
    bool _endedByDefeat;
    int _usedEnergy, _usedGems, _lostGear;

    public bool IsActive { get; private set; }

    /// <summary>There is no next battle.</summary>
    public bool IsFinished { get; private set; }

    /// <summary>How many battles of the run have begun.</summary>
    public int CurrentBattle { get; private set; }
    public int FinishedBattles { get; private set; }
    public int MaxBattles => _options.MaxBattles;
    public bool AutoRefillEnergy => _options.AutoRefillEnergy;
    public IReadOnlyList<int> HeroesQueue => _options.HeroesChosen;
    public MultiBattleAdvancedAutoSellSettingsFilter AutoSell => _options.AutoSell;
    public int EnergyForNextBattle { get; private set; }

    /// <summary>There is none for the next battle.</summary>
    public bool IsOutOfEnergy { get; set; }

    public bool CanAffordMultiBattle => gamestate.GameItems.GetAmount(Ticket) > 0;

    public (int Prestige, int Level) GetPlayerLevelToUnlockMultibattle() =>
        (config.MultibattleConfig.UnlockedPrestige, config.MultibattleConfig.UnlockedPlayerLevel);

    public bool Unlocked() => (gamestate.Commander.Prestige, gamestate.Commander.Level).CompareTo(GetPlayerLevelToUnlockMultibattle()) >= 0;

    public int GetMaxBattles() =>
        gamestate.Commander.VipBoost is { Active: true } ? config.MultibattleConfig.PremiumMaxBattles : config.MultibattleConfig.DefaultMaxBattles;

    public void Activate(BattleConfig battle, Team team, MultiBattleOptions options)
    {
        (_options, _team, EnergyForNextBattle) = (options, team, battle.GetPrice().Cost);
        (_usedEnergy, _usedGems, _lostGear, CurrentBattle, FinishedBattles) = (0, 0, 0, 0, 0);
        _prizes.Clear();
        _experience.Clear();
        _farmers = [.. gamestate.HeroCollection.GetCreaturesWithIds(team.Heroes).Where(IsMaxed).Select(hero => hero.Id)];
        // A team that cannot learn, and whom nobody can relieve, fights for the prizes.
        _continueWithoutLearning = options.ContinueAfterAllHeroesLevelsMaxed
            || team.GetNonEmptyHeroesIds().Length == _farmers.Count && (_farmers.Count == Team.HERO_SLOTS || options.HeroesChosen.Count == 0);
        (IsActive, IsFinished, _endedByDefeat, IsOutOfEnergy) = (true, false, false, false);
    }

    /// <summary>Ends the run. What it has brought can still be read.</summary>
    public void Reset() => IsActive = IsFinished = false;

    /// <summary>Whoever has learnt all he can makes place for the next one who was chosen.</summary>
    public void UpdatePlayerTeam(Team team)
    {
        for (var slot = 0; slot < team.Heroes.Length; slot++)
        {
            var hero = gamestate.HeroCollection.GetItem(team.Heroes[slot]);
            if (hero != null && (!IsMaxed(hero) || _farmers.Contains(hero.Id))) continue;
            if (Learning(HeroesQueue).FirstOrDefault(next => !team.Heroes.Contains(next.Id)) is { } next) team.Heroes[slot] = next.Id;
        }
        _team = team;
        teams.UpdateLastUsedTeamIndex(team);
        teams.SaveTeam(team.Clone()).Forget();
    }

    public void BattleStarted()
    {
        CurrentBattle++;
        _usedEnergy += EnergyForNextBattle;
    }

    public void RefillBought(int cost) => _usedGems += cost;

    public void BattleFinished(bool battleWon, IEnumerable<RewardItem> prizes, IEnumerable<HeroLevelChange> heroChanges)
    {
        FinishedBattles = CurrentBattle;
        foreach (var prize in prizes) Keep(prize);
        foreach (var change in heroChanges) _experience[change.HeroId] = _experience.GetValueOrDefault(change.HeroId) + change.ExperienceGained;
        _endedByDefeat = !battleWon && !_options.ContinueAfterLoseBattle && FinishedBattles < MaxBattles;
        IsFinished |= _endedByDefeat
            || !_continueWithoutLearning && !Learning(HeroesQueue).Any() && !Learning(_team.Heroes).Any()
            || FinishedBattles == MaxBattles;
    }

    /// <summary>Each piece of gear is one of its own, unless it was sold or lost at once; all else adds up.</summary>
    void Keep(RewardItem prize)
    {
        if (prize is GearRewardItem gear)
        {
            if (gear.Status == RewardStatus.LOST) _lostGear++;
            else if (!AutoSell.Contains(gear.Stars, gear.Rarity)) _prizes.Add(gear);
        }
        else if (_prizes.Find(known => (known.Name, ShardsOf(known)) == (prize.Name, ShardsOf(prize))) is { } known) known.Amount += prize.Amount;
        else _prizes.Add(prize.Clone());
    }

    static string? ShardsOf(RewardItem prize) => (prize as ShardReward)?.RelatedGameItem;

    public MultiBattleSummaryData GetMultiBattleSummaryData() =>
        new(FinishedBattles, MaxBattles, PrizeOrder.Sort(_prizes, config), _experience, _usedEnergy, _usedGems, _lostGear, _endedByDefeat, IsOutOfEnergy);

    IEnumerable<Creature> Learning(IEnumerable<int> heroes) => gamestate.HeroCollection.GetCreaturesWithIds(heroes).Where(hero => !IsMaxed(hero));
    bool IsMaxed(Creature hero) => config.AscensionMaxLevelConfig.IsMaxed(hero);
}
