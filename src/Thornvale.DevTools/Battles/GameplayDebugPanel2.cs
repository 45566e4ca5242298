using System.Globalization;
using Thornvale.Combat.Engine;

namespace Thornvale.DevTools;

/// <summary>Cheats: the end of the battle, everybody's health and mana, and what lies on the board.</summary>
public sealed class GameplayDebugPanel2 : PanelBase<BattlefieldDebugPanel>, IUpdate
{
    [SceneField] DebugCell _winBattleButton = null!, _lostBattleButton = null!, _skipCurrentTurn = null!, _mirrorWave = null!;
    [SceneField] DebugCell _refillDragonManaButton = null!, _invalidBoardButton = null!, _closeButton = null!;
    [SceneField] List<DebugCell> _boosters = null!;
    [SceneField] Slider _speedUpSlider = null!;
    [SceneField] Text _speedUpIndicator = null!;
    [SceneField] SceneObject _creatures = null!;
    [SceneField] DebugField _titanRage = null!;
    [SceneField] DebugCreatureStats _stats = null!;
    [SceneField] DebugBoard _board = null!;
    [SceneField] Template _row = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly List<DebugCreatureRow> _rows = [];
    int _shownWave;

    public override void Initialize()
    {
        RegisterPresenter(model => model, _stats);
        RegisterPresenter(model => model, _board);
        _closeButton.Subscribe(() => Visible = false);
        _winBattleButton.Subscribe(() => Model.Win());
        _lostBattleButton.Subscribe(() => Model.Lose());
        _skipCurrentTurn.Subscribe(() => Model.SkipTurn());
        _mirrorWave.Subscribe(() => Model.MirrorWave());
        _refillDragonManaButton.Subscribe(() => Model.RefillDragonMana());
        _invalidBoardButton.Subscribe(() => Model.MakeInvalid());
        _speedUpSlider.Subscribe(speed => Model.Speed = speed);
        _titanRage.NumberSet += turns => Model.SetRage((int)turns);
    }

    protected override void BindModel()
    {
        _refillDragonManaButton.Interactable = Model.Battlefield.HeroTeam.Dragon != null;
        foreach (var (index, button) in _boosters.Index())
        {
            var booster = Model.Battlefield.HeroTeam.Boosters.ElementAtOrDefault(index);
            button.Object.SetActive(booster != null);
            if (booster == null) continue;
            button.Show($"+1 {_texts.GetText(LocalizationHelper.BoosterNameKey(booster.BoosterId))}");
            DisposeOnUnbind(button.Subscribe(() => Model.AddCharge(booster)));
        }
    }

    protected override void OnEnable()
    {
        if (!HasModel) return;
        ShowCreatures();
        _titanRage.Object.SetActive(Model.Rages.Any());
    }

    void ShowCreatures()
    {
        _shownWave = Model.Battlefield.EnemyTeam.CurrentWave;
        Select(null);
        var count = 0;
        foreach (var team in (CreatureTeam[])[Model.Battlefield.HeroTeam, Model.Battlefield.EnemyTeam])
        {
            Next().Show(Model, team, null, team.TeamType == BattleTeam.HEROES ? "All heroes" : "All enemies");
            foreach (var creature in team.AllCreatures())
                Next().Show(Model, team, creature, $"{_texts.GetText(LocalizationHelper.CreatureName(creature.Creature.CreatureConfigId))} ({creature.Id})");
        }
        foreach (var (index, row) in _rows.Index()) row.Object.SetActive(index < count);

        DebugCreatureRow Next()
        {
            if (count == _rows.Count)
            {
                _rows.Add(_row.Instantiate<DebugCreatureRow>(_creatures));
                _rows[^1].Choose += Select;
            }
            return _rows[count++];
        }
    }

    void Select(CreatureBattleState? creature)
    {
        _stats.Show(creature);
        foreach (var row in _rows) row.Selected = creature != null && row.Creature == creature;
    }

    public void Update(float dt)
    {
        if (!HasModel) return;
        if (!Model.Battlefield.IsRunning || !Model.Battlefield.HeroTeam.HasAliveCreature()) // who may get up again is asked below
        {
            Visible = false;
            return;
        }
        _speedUpSlider.SetSilently(Model.Speed);
        _speedUpIndicator.Value = Model.Speed.ToString("0.0", CultureInfo.InvariantCulture);
        if (_shownWave != Model.Battlefield.EnemyTeam.CurrentWave) ShowCreatures();
    }
}
