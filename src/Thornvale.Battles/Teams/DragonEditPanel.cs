using Thornvale.Battles.Modes;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.State;

namespace Thornvale.Battles.Teams;

/// <summary>The player chooses which dragon flies along.</summary>
public sealed class DragonEditPanel(BattleMode mode, BattleRun run, TeamEditors editors) : TeamEditPanel(mode, run, editors)
{
    readonly IReadOnlyList<DragonData> _dragons = editors.Dragons.GetAllDragons();
    int _chosenId = run.Team.DragonId;

    public IReadOnlyList<DragonSlot> Dragons => [.. _dragons.Select(dragon => new DragonSlot(dragon, IsChosen(dragon), shown => Editors.Input.ShowDragon(shown).Forget(), Select))];

    /// <summary>Nothing when nobody does.</summary>
    public DragonData Chosen => _dragons.FirstOrDefault(IsChosen);

    bool IsChosen(DragonData dragon) => dragon.Unlocked && dragon.DragonId == _chosenId;

    void Select(string dragonConfigId)
    {
        var dragon = _dragons.First(dragon => dragon.DragonConfigId == dragonConfigId);
        if (!dragon.Unlocked)
        {
            Editors.Input.WarnDragonLocked();
            return;
        }
        _chosenId = dragon.DragonId;
        Changed();
    }

    public override Task Save() => Mode.SaveTeam(team => team.DragonId = _chosenId);
}
