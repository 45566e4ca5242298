namespace Thornvale.Arena.Dragons;

public sealed class DragonsMainPanelPresenter : TabbedPanelPresenter<DragonsMainPanel>;
