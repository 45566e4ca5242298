using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;

namespace Thornvale.Client.Ui.Teams;

/// <summary>The player changes a part of a team. Nothing counts before he saves it.</summary>
public abstract class TeamEditPanel(TeamEditing editing) : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    protected TeamEditing Editing => editing;
    public object? Opponents => editing.Owner.Opponents;
    public WebContent Help { get; } = editing.CreateHelp();

    protected void Changed() => OnChange?.Invoke();

    public abstract Task<Result> Save();
    public void Back() => editing.GoBack();
}
