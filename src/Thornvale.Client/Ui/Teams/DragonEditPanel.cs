using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Teams;

/// <summary>The player chooses which dragon flies along.</summary>
public sealed class DragonEditPanel(TeamEditing editing) : TeamEditPanel(editing)
{
    int _chosenId = editing.Owner.Team.DragonId;

    /// <summary>Another one may have come while the player was elsewhere.</summary>
    DragonData[] All => Editing.Dragons.GetAllDragons();

    public IReadOnlyList<DragonSlot> Dragons =>
        [.. All.Select(dragon => new DragonSlot(dragon, IsChosen(dragon), shown => Editing.Input.ShowDragon(shown).Forget(), Select))];

    /// <summary>Nothing when nobody does.</summary>
    public DragonData Chosen => All.FirstOrDefault(IsChosen);

    bool IsChosen(DragonData dragon) => dragon.Unlocked && dragon.DragonId == _chosenId;

    void Select(string dragonConfigId)
    {
        var dragon = All.First(dragon => dragon.DragonConfigId == dragonConfigId);
        if (!dragon.Unlocked)
        {
            Editing.Input.WarnDragonLocked();
            return;
        }
        _chosenId = dragon.DragonId;
        Changed();
    }

    public Task ShowChosen() => Chosen.Invalid ? Task.CompletedTask : Editing.Input.ShowDragon(Chosen);
    public override Task<Result> Save() => Editing.Save(team => team.DragonId = _chosenId);
}
