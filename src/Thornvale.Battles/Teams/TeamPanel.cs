using Thornvale.Battles.Modes;
using Thornvale.Battles.Modes.Hex;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Teams;

/// <summary>Before a battle: who waits there, who fights, and off they go.</summary>
public sealed class TeamPanel(BattleMode mode, BattleRun run, TeamEditing editing, SoundsManager sounds) : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    public BattleRun Run => run;

    /// <summary>Against another player, himself too.</summary>
    public ProfileInfo? Player { get; init; }
    public WebContent Help { get; } = editing.CreateHelp();

    /// <summary>Those whose damage counts, where that is what it is about.</summary>
    public IReadOnlyList<string> EventHeroes => run.Config.EventHeroes;
    public bool SomebodyCounts => Heroes.Any(hero => hero != null && EventHeroes.Contains(hero.CreatureConfigId));
    public Team Team => run.Team;
    public IReadOnlyList<Creature?> Heroes => Array.ConvertAll(Team.Heroes, editing.Heroes.GetCreature);
    public DragonData Dragon => editing.Dragons.GetOwnedDragon(Team.DragonId);
    public IReadOnlyList<BoosterInfo?> Boosters => editing.Boosters.GetBoostersCard(Team.Boosters);

    /// <summary>An empty place has somebody to wait for. In the first lessons everybody comes along by himself.</summary>
    public bool CanAddHeroes => CanChange && mode.Rules is var rules && Team.Heroes.Count(id => id > 0) < rules.Places
        && editing.Heroes.GetCreatures(0).Any(hero => !Team.Heroes.Contains(hero.Id) && rules.CanJoin(hero));
    public bool CanChange => run.Lesson == null;

    /// <summary>Other players have none either, but in wars there are machines.</summary>
    public bool TakesBoosters => (run.Duel == null || mode.Boosters != null) && (CanChange || Boosters.Any(booster => booster != null));
    public int BoosterSlots => editing.Boosters.UnlockedBoostersSlots;
    public int Power => Heroes.Sum(hero => hero?.Power ?? 0);

    /// <summary>Why the hero can't fight in battles like this one, if he can't.</summary>
    public CapturingFeature LockOf(Creature? hero) => hero == null ? CapturingFeature.NONE : mode.Rules.OtherLock(hero);

    public bool CanStart => mode.CanStartBattle(Team);

    /// <summary>Nobody is left alone with a button that he can't press.</summary>
    public bool IsGuided => (run.IsGuided || run.Lesson != null) && CanStart
        && !Heroes.Any(hero => hero?.LockedBy.Contains(CapturingFeature.TRAINING_ARENA) == true);

    public int TeamsCount { get; } = editing.Teams.GetTeamsCount(run.TeamsOf);

    public QuickBattles? QuickBattles => mode.RepeatedBattles?.QuickBattles;
    public int MostBattles => mode.RepeatedBattles?.GetMaxBattleCount(run) ?? 1;
    public bool CanRepeat => mode.CanRepeat(run);

    /// <summary>The damage that can be repeated. Null while there is none.</summary>
    public long? TitanDamage => mode.DamageToRepeat;

    public bool HasConditions => mode.HasConditions;
    public Task ShowRequirements() => mode.ShowRequirements();
    public Task ShowRewards() => mode.ShowRewards();

    public bool IsTitan => run.Config.BattleType == BattleType.TITAN;

    /// <summary>For what a tired hero can fight, or all of them.</summary>
    public Price GetPriceOfWaking(params IEnumerable<Creature?> heroes) => mode.GetPriceOfWaking(heroes);

    public async Task<Result> Wake(params IEnumerable<Creature?> heroes)
    {
        var woken = await mode.Wake(heroes);
        OnChange?.Invoke();
        return woken;
    }

    public override void Selected()
    {
        base.Selected();
        sounds.PlayMusic(run.Config.BattleType == BattleType.DUNGEON ? Music.Rifts : Music.Menu);
    }

    public void SwitchTeam(int index)
    {
        var team = editing.Teams.GetTeamByIndex(run.TeamsOf, index, run.HexMapId);
        editing.Teams.UpdateLastUsedTeamIndex(team);
        editing.Teams.SaveTeam(team).Forget(); // the server can only remember a team that it knows
        run.Team = team.Clone();
        OnChange?.Invoke();
    }

    public void ToggleTicket()
    {
        QuickBattles?.Toggle(run);
        OnChange?.Invoke();
    }

    public Task Start() => mode.StartBattle(Team);

    /// <summary>The battle shall be fought more than once.</summary>
    public Task Repeat() => mode.Repeat();

    public Task EditHeroes(int place) => mode.EditHeroes(place);

    /// <summary>First somebody has to fight at all.</summary>
    public Task EditDragon() => IfSomebodyFights(mode.EditDragon);
    public Task EditBoosters(int place) => IfSomebodyFights(() => mode.EditBoosters(place));

    Task IfSomebodyFights(Func<Task> edit)
    {
        if (!Team.IsEmpty()) return edit();
        editing.Input.WarnCannotStart();
        return Task.CompletedTask;
    }

    public void BlockedBoosterSlot() => editing.Input.WarnBoosterSlotBlocked();
    public void Back() => mode.GoBack();
    public Task ShowRules() => mode.ShowRules();

    /// <summary>An empty place tells nothing.</summary>
    public Task ShowDragon() => Dragon.Invalid ? Task.CompletedTask : editing.Input.ShowDragon(Dragon);
    public Task ShowBooster(BoosterInfo booster) => editing.Input.ShowBooster(booster.Name);
    public Task ShowHero(Creature hero) => editing.Input.ShowHero(hero, CreatureWindowLocation.OfTeam(run.Config.BattleType));
    public Task ShowEnemy(CreatureDescription enemy) => run.ShowEnemy(enemy, editing.Input);
}
