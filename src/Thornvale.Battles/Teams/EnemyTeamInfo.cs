using Thornvale.Battles.Modes;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Teams;

/// <summary>Who waits there, and what each star asks for, or whose team it is. The player sees it while he chooses.</summary>
public sealed class EnemyTeamInfo : PanelBase<BattleRun>
{
    [SceneField] SceneObject _enemies = null!, _rivals = null!;
    [SceneField] Template _enemy = null!;
    [SceneField] LocalizableText _waves = null!;
    [SceneField] BattleRulesDescription _rules = null!;
    [SceneField] Rival _opponent = null!;
    [SceneField] HandicapIcon _handicap = null!;
    [SceneField] Text _record = null!;
    [Inject] BattleInput _input = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        var row = Model.Duel == null ? _enemies : _rivals;
        foreach (var old in _enemies.Children.Concat(_rivals.Children).ToArray()) old.Destroy();
        foreach (var (place, enemy) in Model.LastWave.Index())
        {
            var icon = _enemy.Instantiate<EnemyIcon>(row);
            icon.Setup(enemy, Model.HealthOf(place));
            icon.Subscribe(() => Model.ShowEnemy(enemy, _input));
        }
        _waves.Object.SetActive(Model.Config.Waves.Count > 1);
        _rules.Setup(Model);
        _opponent.Object.SetActive(Model.Duel != null);
        if (Model.Duel is { Enemy: var rival }) _opponent.Setup(rival.ProfileInfo, rival.DefenseTeam);
        _handicap.Setup(Model.War?.UseCount ?? 0);
        _record.Value = Model.War?.DescribeRecord(_texts) ?? "";
    }
}
