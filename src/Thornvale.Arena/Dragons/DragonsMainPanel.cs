using Thornvale.Client.Contracts.Dragons;
using Thornvale.Client.Contracts.Help;

namespace Thornvale.Arena.Dragons;

/// <summary>The tavern and the cave, side by side.</summary>
public sealed class DragonsMainPanel : SelectableModelBase, ITabbedPanel
{
    const int TAVERN = 0, DRAGONS = 1;
    readonly BackButtonManager _back;

    public DragonsMainPanel(TavernTab tavernTab, DragonListTab dragonsTab, WebContent webContent, BackButtonManager back)
    {
        (TavernTab, DragonsTab, WebContent, _back) = (tavernTab, dragonsTab, webContent, back);
        TabBar = new(RequestTab, "dragons.tabs.tavern", "dragons.tabs.dragons");
        (TabBar.Buttons[TAVERN].Icon, TabBar.Buttons[DRAGONS].Icon) = ("feature_tavern", "feature_dragons");
    }

    public event Action? OnChange;

    public GenericTabBar TabBar { get; }
    public WebContent WebContent { get; }
    public TavernTab TavernTab { get; }
    public DragonListTab DragonsTab { get; }
    public object Content => TabBar.CurrentTab == TAVERN ? TavernTab : DragonsTab;

    public void SelectTab(DragonsFeatureParameters.Tab tab)
    {
        var isTavern = tab == DragonsFeatureParameters.Tab.TAVERN;
        TabBar.SelectTab(isTavern ? TAVERN : DRAGONS);
        WebContent.SetTargetContent(isTavern ? WebViewHelpContent.TAVERN : WebViewHelpContent.DRAGON_CAVE);
        OnChange?.Invoke();
    }

    /// <summary>Who comes back later finds the tab that he has left.</summary>
    void RequestTab(int index)
    {
        if (index == TabBar.CurrentTab) return;
        var tab = index == TAVERN ? DragonsFeatureParameters.Tab.TAVERN : DragonsFeatureParameters.Tab.DRAGONS;
        SelectTab(tab);
        _back.SetActiveFeature(ApplicationFeatures.DRAGONS, new DragonsFeatureParameters { OpenTab = tab });
    }
}
