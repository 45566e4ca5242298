using Thornvale.Client.Ui.Framework;

namespace Thornvale.Battles.Window;

public sealed partial class GenericBattlefieldPanelPresenter2 : PanelBase<GenericBattlefieldPanel>;
