using Thornvale.Battles.Modes;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.DevTools;

/// <summary>A place in a battle that is put together: of the player's team, or of a wave of enemies.</summary>
/// <param name="Wave">Nothing for the player's team.</param>
public readonly record struct DebugPlace(int? Wave, int Slot);

/// <summary>The developer puts a battle together.</summary>
public sealed class DebugBattleTeamInfoPanel(DebugBattleMode mode, BattleRun run, DebugCreatureCollection creatures, DebugSkills skills,
    DebugBattleTeamSaveManager saves, BattleInput input, SoundsManager sounds)
    : SelectableModelBase, IChanges
{
    readonly Random _random = new();

    public event Action? OnChange;

    public DebugSetup Setup => mode.Setup;
    public Team Team => run.Team;
    public IReadOnlyList<Creature?> PlayerHeroes => Array.ConvertAll(Team.Heroes, creatures.Find);
    public IReadOnlyList<IReadOnlyList<Creature?>> Waves => Setup.Waves.ConvertAll(wave => Array.ConvertAll(wave, creatures.Find));
    public DragonData Dragon => mode.Editing.Dragons.GetOwnedDragon(Team.DragonId);
    public IReadOnlyList<BoosterInfo?> Boosters => mode.Editing.Boosters.GetBoostersCard(Team.Boosters);
    public TitanSlot? Titan => creatures.Find(Setup.Titan) is { } titan ? mode.ShowTitan(titan, selected: false, _ => EditTitan().Forget()) : null;
    public bool IsSavedTeamExist => saves.IsSaveExist;
    public bool CanStartBattle => mode.CanStartBattle(Team);
    public bool CanAddNewEnemyWave => Setup.Waves.Count < Setup.MostWaves;

    /// <summary>Nobody has to watch battles of the maps.</summary>
    public bool CanBeQuick => Setup.BattleType is BattleType.HEX_MAP or BattleType.DUNGEON;
    public bool IsQuick { get => run.IsQuick; set => run.IsQuick = value; }

    public override void Selected()
    {
        base.Selected();
        sounds.PlayMusic(Music.Menu);
    }

    void Change(Action change)
    {
        change();
        OnChange?.Invoke();
    }

    public Task StartBattle() => mode.StartBattle(Team);
    public void Back() => mode.GoBack();
    public void SetCurrentBattleType(BattleType battleType) => Change(() => Choose(battleType));

    void Choose(BattleType battleType)
    {
        Setup.Choose(battleType);
        IsQuick &= CanBeQuick;
    }

    public Task EditHeroes() => mode.EditTeamHeroes();
    public Task EditWave(int wave) => mode.EditWave(wave);
    public Task EditTitan() => mode.EditTitan();
    public Task EditDragon() => mode.EditDragon();
    public Task EditBoosters() => mode.EditBoosters();
    public Task EditCreature(DebugPlace place) => mode.EditCreature(place);
    public Task ShowHero(Creature hero) => input.ShowHero(hero, BattleInput.PREPARE);
    public Task ShowEnemy(Creature enemy) => input.ShowFoughtEnemy(enemy, BattleInput.PREPARE);

    public void AddNewEnemyWave() => Change(Setup.AddWave);
    public void RemoveEnemyWave(int wave) => Change(() => Setup.Waves.RemoveAt(wave));

    /// <summary>Five different ones: two with one id would share what happens to them.</summary>
    public void RandomPlayerTeam() => Change(() => Team.Heroes = Draw(creatures.PlayableHeroes));
    public void RandomEnemyTeam(int wave) => Change(() => Setup.Waves[wave] = Draw(creatures.AllPlayableCreatures()));

    int[] Draw(IEnumerable<Creature> from)
    {
        int[] ids = [.. from.Select(creature => creature.Id)];
        _random.Shuffle(ids);
        return DebugSetup.Fill(ids);
    }

    public void SaveTeams() => Change(() => saves.SaveTeam(new()
    {
        CurrentSelectedBattleType = Setup.BattleType,
        PlayerHeroes = [.. PlayerHeroes],
        CreatedSkillConfigs = [.. PlayerHeroes.Concat(Waves.SelectMany(wave => wave)).OfType<Creature>()
            .SelectMany(creature => skills.MadeFor(creature.SkillConfigId)).DistinctBy(skill => skill.SkillId)],
        EnemyWaves = [.. Waves.Select((wave, index) => new SavedWave(index, [.. wave]))],
    }));

    /// <summary>A file that can't be read changes nothing; the button tells why.</summary>
    public Task LoadTeams()
    {
        var saved = saves.LoadTeam();
        foreach (var skill in saved.CreatedSkillConfigs.OfType<BaseSkillConfig>()) skills.Add(skill);
        var heroes = Keep(saved.PlayerHeroes);
        var waves = saved.EnemyWaves.ConvertAll(wave => Keep(wave.Item2));
        Change(() =>
        {
            Team.Heroes = heroes;
            Setup.Waves.Clear();
            Setup.Waves.AddRange(waves);
            Choose(saved.CurrentSelectedBattleType);
        });
        return Task.CompletedTask;

        int[] Keep(IEnumerable<Creature?> team) => DebugSetup.Fill(team.Select(creature => creature is { Id: not 0 } ? creatures.Keep(creature) : DebugCreatureCollection.Nobody));
    }
}
