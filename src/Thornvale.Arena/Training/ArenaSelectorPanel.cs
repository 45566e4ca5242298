using Thornvale.Client.Services.Arena;
using Thornvale.Client.Services.Settings;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Arena.Training;

/// <summary>The player chooses who trains in a yard. Nothing happens before he confirms it.</summary>
public sealed class ArenaSelectorPanel(ArenaService arena, ApplicationNavigation navigation, AnalyticsManager analytics, SoundsManager sounds, BattleInput input,
    Gamestate gamestate, Func<TeamRules, HeroesSelector> createList) : SelectableModelBase, IChanges
{
    static readonly CapturingFeature[] Busy =
        [CapturingFeature.TRAINING_ARENA, CapturingFeature.PVP_DEFENDER, CapturingFeature.GUILD_WAR_TEAM, CapturingFeature.HERO_LEVEL_MAXED];

    readonly ButtonConfig _confirm = new() { Appearance = ButtonConfig.AppearanceType.PURCHASE };
    int _slotId;

    public event Action? OnChange;

    public HeroesSelector List { get; private set; } = null!;
    public CustomActionBottomBar Bar => field ??= new("Arena", navigation, analytics, new CustomButton(ConfirmSelection, _confirm));

    /// <summary>-1 for nobody.</summary>
    public int CurrentHeroId { get; private set; } = -1;
    public Creature? CurrentHero => gamestate.HeroCollection.GetItem(CurrentHeroId);

    /// <summary>Who trains there now; -1 for nobody.</summary>
    int TraineeId => gamestate.Arena.ArenaSlots[_slotId] is { TrainingInProgress: true, HeroId: var hero } ? hero : -1;

    /// <summary>Whoever trains there now is chosen at first.</summary>
    public void Begin(int slotId)
    {
        _slotId = slotId;
        List = createList(new()
        {
            Places = 1, Locks = Busy, Permits = (hero, _) => hero.Id == TraineeId || hero.Id == CurrentHeroId, Order = SettingsManager.ARENA_HEROES_FILTER,
            Source = (GamePreparationEvents.SortSource.ARENA, GamePreparationEvents.FiltersSource.ARENA),
        });
        List.OnChange += () => OnChange?.Invoke();
        Choose(TraineeId);
    }

    /// <summary>Also when the player comes back from elsewhere: he finds whom he has chosen, if that hero is still his.</summary>
    public override void Selected() => Choose(CurrentHero?.Id ?? -1);

    /// <summary>A second tap lets him go again. Who is busy stays where he is.</summary>
    public void HeroCardSelected(HeroChoice choice)
    {
        if (choice.Hero.Id == CurrentHeroId) LetGo();
        else if (choice.Locks.Count == 0)
        {
            sounds.PlayArenaSound(ArenaSound.StartTraining);
            sounds.PlayArenaSound(ArenaSound.TrainingGlow);
            Choose(choice.Hero.Id);
        }
    }

    /// <summary>Nobody is chosen any more.</summary>
    public void LetGo()
    {
        sounds.PlayUISound(UISoundId.ArenaCancelTraining);
        Choose(-1);
    }

    void Choose(int heroId)
    {
        CurrentHeroId = heroId;
        _confirm.Enabled = heroId > 0 || TraineeId > 0; // nobody can't go and train
        _confirm.Label = heroId < 0 && TraineeId > 0 ? "arena.bottom_bar.come_home" : "arena.bottom_bar.confirm";
        Bar.NotifyChanges();
        List.SetupHeroInTeam([heroId]);
    }

    public Task ShowHero(Creature hero) => input.ShowHero(hero, CreatureWindowLocation.ARENA);

    Task<Result> ConfirmSelection() => navigation.GoBackAfter<Result>(async () =>
        CurrentHeroId == TraineeId ? Result.Ok : CurrentHeroId > 0 ? await arena.AssignHeroToSlot(CurrentHeroId, _slotId)
            : await arena.CollectHero(_slotId, reassign: false));
}
