using Thornvale.Battles.Modes;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Core.Model.Config;

namespace Thornvale.Battles.Teams;

/// <summary>The player changes a part of his team, and the battle waits. Nothing counts before he saves it.</summary>
public abstract class TeamEditPanel(BattleMode mode, BattleRun run, TeamEditors editors) : SelectableModelBase
{
    public event Action? OnChanged;

    protected BattleMode Mode => mode;
    protected TeamEditors Editors => editors;
    public BattleRun Run => run;
    public WebContent Help { get; } = editors.CreateHelp();

    protected void Changed() => OnChanged?.Invoke();

    public abstract Task Save();
    public void Back() => mode.GoBack();
    public Task ShowEnemy(CreatureDescription enemy) => editors.Input.ShowEnemy(enemy, run.Config);
}
