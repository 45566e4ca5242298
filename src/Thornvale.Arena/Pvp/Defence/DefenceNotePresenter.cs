using Thornvale.Client.Ui.Framework;

namespace Thornvale.Arena.Pvp;

/// <summary>Nobody knows whom a defence will meet.</summary>
public sealed class DefenceNote;

/// <summary>Stands where an editor shows the opponents of other teams.</summary>
public sealed class DefenceNotePresenter : PanelBase<DefenceNote>;
