using Thornvale.Client.Ui.Framework;

namespace Thornvale.Battles.Modes.Sparring;

/// <summary>Nobody knows who will take a posted team on.</summary>
public sealed class SparringNote;

/// <summary>Stands where an editor shows the opponents of other teams.</summary>
public sealed class SparringNotePresenter : PanelBase<SparringNote>;
