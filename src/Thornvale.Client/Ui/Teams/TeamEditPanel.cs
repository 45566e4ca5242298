using Thornvale.Core.Shared;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;

namespace Thornvale.Client.Ui.Teams;

/// <summary>The player changes a part of a team. Nothing counts before he saves it.</summary>
public abstract class TeamEditPanel(TeamEditing editing) : SelectableModelBase
{
    public event Action? OnChanged;

    protected TeamEditing Editing => editing;
    public object? Opponents => editing.Owner.Opponents;
    public WebContent Help { get; } = editing.CreateHelp();

    protected void Changed() => OnChanged?.Invoke();

    public abstract Task<Result> Save();
    public Task Back() => editing.Owner.CloseEditor();
}
