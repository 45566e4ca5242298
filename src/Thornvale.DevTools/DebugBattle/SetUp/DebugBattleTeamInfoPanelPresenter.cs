using Thornvale.Client.Ui.Teams;

namespace Thornvale.DevTools;

/// <summary>Enemies above, heroes below, and between them all that decides about their battle.</summary>
public sealed class DebugBattleTeamInfoPanelPresenter : PanelBase<DebugBattleTeamInfoPanel>
{
    static readonly BattleType[] BattleTypes = [.. Enum.GetValues<BattleType>().Where(type => type != BattleType.DEBUG)];

    [SceneField] DropDown _battleTypes = null!;
    [SceneField] DebugCell _saveTeamsButton = null!, _loadTeamsButton = null!, _addWaveButton = null!;
    [SceneField] RecycledRows _waves = null!;
    [SceneField] TitanSlotPresenter _titan = null!;
    [SceneField] DebugTeamSlots _heroes = null!;
    [SceneField] LeaderSkillDescriptionLabel _leaderSkill = null!;
    [SceneField] DragonButton _dragon = null!;
    [SceneField] List<BoosterButton> _boosters = null!;
    [SceneField] Toggle _speedBattle = null!;
    [SceneField] SignButton _back = null!;
    [SceneField] ActionButton _fightButton = null!;
    [SceneField] Template _wave = null!;

    public override void Initialize()
    {
        _battleTypes.Options = [.. BattleTypes.Select(type => type.ToString())];
        _waves.SetViews<DebugTeamSlots, (int Index, IReadOnlyList<Creature?> Creatures)>(_wave, (row, wave) => row.Setup(Model, wave.Creatures, wave.Index));
    }

    protected override void BindModel()
    {
        DisposeOnUnbind(_battleTypes.Subscribe(type => Model.SetCurrentBattleType(BattleTypes[type])));
        DisposeOnUnbind(_saveTeamsButton.Subscribe(Model.SaveTeams));
        DisposeOnUnbind(_loadTeamsButton.Subscribe(Model.LoadTeams));
        DisposeOnUnbind(_addWaveButton.Subscribe(Model.AddNewEnemyWave));
        DisposeOnUnbind(_dragon.Subscribe(Model.EditDragon));
        foreach (var booster in _boosters) DisposeOnUnbind(booster.Subscribe(Model.EditBoosters));
        DisposeOnUnbind(_speedBattle.Subscribe(on => Model.IsQuick = on));
        DisposeOnUnbind(_back.Subscribe(Model.Back));
        DisposeOnUnbind(_fightButton.Subscribe(Model.StartBattle));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _battleTypes.SetSilently(Array.IndexOf(BattleTypes, Model.Setup.BattleType));
        _loadTeamsButton.Interactable = Model.IsSavedTeamExist;
        _addWaveButton.Interactable = Model.CanAddNewEnemyWave;
        _waves.SetContent([.. Model.Waves.Index()], wave => wave.Index);
        var titan = Model.Setup.BattleType == BattleType.TITAN ? Model.Titan : null;
        _titan.Object.SetActive(titan != null);
        if (titan != null) _titan.Setup(titan);
        _heroes.Setup(Model, Model.PlayerHeroes, wave: null, Model.Team.LeaderSlot);
        _leaderSkill.Setup(Model.PlayerHeroes.ElementAtOrDefault(Model.Team.LeaderSlot));
        _dragon.Setup(Model.Dragon);
        foreach (var (slot, booster) in _boosters.Index()) booster.Setup(Model.Boosters.ElementAtOrDefault(slot));
        _speedBattle.Interactable = Model.CanBeQuick;
        _speedBattle.SetSilently(Model.IsQuick);
        _fightButton.Off = !Model.CanStartBattle;
    }
}
