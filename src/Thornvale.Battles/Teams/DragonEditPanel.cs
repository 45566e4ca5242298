using Thornvale.Battles.Modes;
using Thornvale.Client.Ui.Help;
using Thornvale.Core.Model.State;

namespace Thornvale.Battles.Teams;

/// <summary>The player chooses which dragon flies along.</summary>
public sealed class DragonEditPanel(BattleMode mode, BattleRun run, TeamEditors editors)
{
    public event Action? OnChanged;
    public WebContent Help { get; } = editors.CreateHelp();

    public IReadOnlyList<DragonData> Dragons { get; } = editors.Dragons.GetAllDragons();
    public int SelectedDragonId { get; private set; } = run.Team.DragonId;

    public void Select(DragonData dragon)
    {
        if (!dragon.Unlocked)
        {
            editors.Input.WarnDragonLocked();
            return;
        }
        SelectedDragonId = dragon.DragonId;
        OnChanged?.Invoke();
    }

    public Task Save() => mode.SaveTeam(team => team.DragonId = SelectedDragonId);
    public void Back() => mode.GoBack();
    public Task ShowDragon(DragonData dragon) => editors.Input.ShowDragon(dragon);
}
