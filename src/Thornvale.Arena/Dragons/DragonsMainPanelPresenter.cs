using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Arena.Dragons;

public sealed class DragonsMainPanelPresenter : TabbedPanelPresenter<DragonsMainPanel>;
