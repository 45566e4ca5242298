namespace Thornvale.Guilds.War;

/// <summary>Stands above the choice of a squad's heroes: what it is called, and where it will fight.</summary>
public sealed record SquadNote(GuildWarAddTeamPanel Squad);

public sealed class SquadNotePresenter : PanelBase<SquadNote>
{
    [SceneField] Text _name = null!;
    [SceneField] SignButton _rename = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_rename.Subscribe(Model.Squad.Rename));
        Follow(Model.Squad, () => _name.Value = Text.Escape(Model.Squad.Name));
    }
}
