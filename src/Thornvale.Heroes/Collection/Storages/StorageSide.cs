namespace Thornvale.Heroes.Collection.Storages;

/// <summary>The heroes of the collection or of a storage, some of them chosen.</summary>
public sealed class StorageSide(StorageTab tab) : IChanges
{
    readonly HashSet<int> _selected = [];

    public event Action? OnChange;
    /// <summary>Others are listed now, from the beginning.</summary>
    public event Action? OnFilterChange;

    public IReadOnlyList<CollectionCard> SortedCards { get; private set; } = [];
    public bool HasSelected => _selected.Count > 0;

    /// <param name="places">Cards behind the heroes.</param>
    public void Show(IReadOnlyList<Creature> listed, IReadOnlyList<CollectionCard> places, bool fromTheBeginning)
    {
        _selected.IntersectWith(listed.Select(hero => hero.Id)); // who has left, or is hidden by the filter, is not sent by mistake
        SortedCards = [.. listed.Select(hero => new OwnHero(hero)), .. places];
        OnChange?.Invoke();
        if (fromTheBeginning) OnFilterChange?.Invoke();
    }

    public bool IsSelected(int heroId) => _selected.Contains(heroId);
    /// <summary>In the order in which the player sees them.</summary>
    public List<int> GetSelected() => [.. SortedCards.OfType<OwnHero>().Select(card => card.Hero.Id).Where(_selected.Contains)];

    internal void Toggle(int heroId)
    {
        if (!_selected.Remove(heroId)) _selected.Add(heroId);
        OnChange?.Invoke();
    }

    internal void DeselectAll()
    {
        if (_selected.Count == 0) return;
        _selected.Clear();
        OnChange?.Invoke();
    }

    public void SelectHero(int heroId) => tab.Toggle(this, heroId);
    public Task ShowDetailsWindow(int heroId) => tab.ShowDetails(heroId);
    public Task<Result> ExpandCollection() => tab.Expand(this);
}
