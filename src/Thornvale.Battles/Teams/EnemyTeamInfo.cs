using Thornvale.Battles.Modes;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.Config;

namespace Thornvale.Battles.Teams;

/// <summary>Who waits there, and what each star asks for. The player sees it while he chooses.</summary>
public sealed class EnemyTeamInfo : Component
{
    [SceneField] SceneObject _enemies = null!;
    [SceneField] Template _enemy = null!;
    [SceneField] BattleRulesDescription _rules = null!;

    public void Setup(BattleRun run, Func<CreatureDescription, Task> clicked)
    {
        foreach (var old in _enemies.Children.ToArray()) old.Destroy();
        foreach (var enemy in run.LastWave)
        {
            var icon = _enemy.Instantiate<EnemyIcon>(_enemies);
            icon.Setup(enemy);
            icon.Subscribe(() => clicked(enemy));
        }
        _rules.Setup(run);
    }
}
