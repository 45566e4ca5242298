using Thornvale.Client.Services.Arena;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Arena.Pvp;

/// <summary>Who fights for the player while he is away, and where. The editors are those of all teams.</summary>
public sealed class PvpDefenseTab(PvpArena arena, PlayerTeamsService teams, HeroCollectionService heroes, DragonsService dragons,
    Gamestate gamestate, SignalBus signals, ActiveFeaturesService features, ApplicationNavigation navigation, WindowStack windowStack,
    AnalyticsManager analytics, BattleInput input, Func<ITeamOwner, TeamEditing> edit, Func<BackgroundSelector> createBackgrounds, Lazy<PvpFeature> feature)
    : SelectableModelBase, IPvpTab, ITeamOwner, IChanges
{
    BackgroundSelector? _places;

    public event Action? OnChange;

    public PvpTab Tab => PvpTab.DEFENSE;
    public Currency[] Currencies => [CurrencyType.COIN, CurrencyType.GOLD]; // nobody fights here
    public Team Team => teams.GetTeam(BattleType.PVP_DEFENSE);
    /// <summary>Somebody may have begun to train since he was chosen.</summary>
    public TeamRules Rules { get; } = new()
    {
        OtherLock = hero => hero.LockedBy.Contains(CapturingFeature.TRAINING_ARENA) ? CapturingFeature.TRAINING_ARENA : CapturingFeature.NONE,
    };
    public object? Opponents { get; } = new OpponentsNote("feature_pvp", "pvp.defense.opponents");

    /// <summary>Where they fight, or where the player looks at them while he chooses.</summary>
    public string Background => _places?.Previewed ?? arena.Current.DefenseBackground;
    public IReadOnlyList<Creature?> Heroes => Array.ConvertAll(Team.Heroes, heroes.GetCreature);
    public DragonData Dragon => dragons.GetOwnedDragon(Team.DragonId);
    public int Power => Heroes.Sum(hero => hero?.Power ?? 0);

    /// <summary>The player has grown and they have not: whoever comes by beats them.</summary>
    public bool HasNews => Power < gamestate.Commander.TeamPower / 2;
    public string Note => HasNews ? "pvp.defense.weak" : "pvp.defense.note";
    public bool IsTestBattleFeatureActive => features.IsFeatureActive(Features.TEST_PVP_DEFENSE_ARENA_BATTLE);
    TeamEditing Editing => field ??= edit(this);

    public override void Selected() => DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));

    public Task ShowHeroesSelector(int place = -1) => Open(Editing.EditHeroes(place), "edit_team");
    public Task ShowDragonSelector() => Open(Editing.EditDragon(), "select_dragon");
    public Task ShowHero(Creature hero) => input.ShowHero(hero, CreatureWindowLocation.PVP);
    public Task ShowDragon() => Dragon.Invalid ? Task.CompletedTask : input.ShowDragon(Dragon);

    public async Task OpenBackgroundSelector()
    {
        analytics.Send(analytics.PvpEvents.DefenseBattleground("Open", Background));
        _places = createBackgrounds();
        _places.OnChange += () => OnChange?.Invoke();
        try { await windowStack.Ask(_places); }
        finally
        {
            _places = null;
            OnChange?.Invoke();
        }
    }

    /// <summary>The player attacks himself.</summary>
    public void OpenTestBattle() => navigation.StartArenaTestBattleMode(new() { Enemy = Team });

    Task Open(TeamEditPanel editor, string action)
    {
        Report(action);
        return feature.Value.OpenEditor(editor);
    }

    /// <summary>An editor changes either the dragon or the heroes. Those who stay are not chosen anew: one of them may train.</summary>
    public async Task<Result> Save(Team team)
    {
        var sameHeroes = team.Heroes.SequenceEqual(Team.Heroes) && team.LeaderSlot == Team.LeaderSlot;
        var saved = sameHeroes ? await arena.Current.SetDefenseTeamDragon(team.DragonId)
            : await arena.Current.SetDefenseTeamHeroes(team.Heroes, team.LeaderSlot);
        if (saved.Success) Report("save");
        return saved;
    }

    void Report(string action) =>
        analytics.Send(analytics.PvpEvents.DefenseTeam(action, HeroTeamInfoHelper.GetHeroTeamLevelMap(Team.Heroes, gamestate.HeroCollection), Dragon));
}
