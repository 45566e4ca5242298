using Thornvale.Battles.Modes;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Teams;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Battles.Teams;

/// <summary>Who waits there, and what each star asks for. The player sees it while he chooses.</summary>
public sealed class EnemyTeamInfo : PanelBase<BattleRun>
{
    [SceneField] SceneObject _enemies = null!;
    [SceneField] Template _enemy = null!;
    [SceneField] LocalizableText _waves = null!;
    [SceneField] BattleRulesDescription _rules = null!;
    [Inject] BattleInput _input = null!;

    protected override void BindModel()
    {
        foreach (var old in _enemies.Children.ToArray()) old.Destroy();
        foreach (var enemy in Model.LastWave)
        {
            var icon = _enemy.Instantiate<EnemyIcon>(_enemies);
            icon.Setup(enemy);
            icon.Subscribe(() => Model.ShowEnemy(enemy, _input));
        }
        _waves.Object.SetActive(Model.Config.Waves.Count > 1);
        _waves.SetIdsWithParams("team.last_wave", $"{Model.Config.Waves.Count}");
        _rules.Setup(Model);
    }
}
