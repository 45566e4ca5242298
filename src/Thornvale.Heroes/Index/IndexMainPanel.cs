using Thornvale.Client.Contracts.Index;

namespace Thornvale.Heroes.Index;

/// <summary>The open book: heroes on one tab, relics on the other.</summary>
public sealed class IndexMainPanel(HeroesIndexTab heroesTab, RelicsIndexTab relicsTab, LexiconService lexicon, ActiveFeaturesService activeFeatures,
    BackButtonManager backButtonManager, ToastManager2 toasts, SignalBus signalBus,
    Gamestate gamestate) : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    public IndexTab HeroesTab => heroesTab;
    public IndexTab RelicsTab => relicsTab;
    /// <summary>The one that is open.</summary>
    public IndexTab Tab { get; private set; } = heroesTab;
    public Counter HeroesCounter => lexicon.HeroesCounter;
    public Counter RelicsCounter => lexicon.RelicsCounter;
    public bool HasNewHeroes => gamestate.NotificationCollection.Has<NewHeroNotificationDetails>();
    public bool HasNewRelics => gamestate.NotificationCollection.Has<NewRelicNotificationDetails>();

    /// <summary>Opens the book at a page.</summary>
    public void Open(IndexParameters place)
    {
        Tab = place.OpenRelicsMode == IndexParameters.RelicsMode.RELICS_LIST ? heroesTab : relicsTab;
        Tab.Open(place, pushBack: false);
    }

    public void Leave()
    {
        heroesTab.Leave();
        relicsTab.Leave();
    }

    public void TabClicked(IndexTab tab)
    {
        if (!activeFeatures.IsFeatureActive(Features.RELICS_INDEX)) toasts.Show(new Toast { Description = "window.coming_soon.label" });
        else if (tab != Tab) RequestTab(tab);
    }

    /// <summary>Each tab has a way back of its own.</summary>
    void RequestTab(IndexTab tab)
    {
        backButtonManager.ResetCurrentFeature();
        Tab = tab;
        tab.Open(new(), pushBack: false);
    }

    public override void Selected()
    {
        foreach (var tab in (IndexTab[])[heroesTab, relicsTab])
        {
            tab.OnChange += NotifyChanges;
            DisposeOnDeselect(new GenericDisposable(() => tab.OnChange -= NotifyChanges));
        }
        DisposeOnDeselect(signalBus.Subscribe<OnGamestateChangedSignal>(Refresh));
    }

    void Refresh()
    {
        lexicon.Initialize();
        Tab.Refresh();
    }

    void NotifyChanges() => OnChange?.Invoke();
}
