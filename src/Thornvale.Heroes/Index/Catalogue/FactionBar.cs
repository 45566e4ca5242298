namespace Thornvale.Heroes.Index.Catalogue;

/// <summary>The tabs of the chapters. The open one grows out of the page, so the page, which stands in here, lies between it and the others.</summary>
public sealed class FactionBar : Component
{
    [SceneField] SceneObject _closed = null!;
    [SceneField] FactionBarIconPresenter _open = null!;
    [SceneField] Template _icon = null!;
    [Inject] AnalyticsManager _analytics = null!;
    readonly List<FactionBarIconPresenter> _icons = [];
    CreatureFaction _shown;

    public void Setup(IReadOnlyList<FactionState> chapters, CreatureFaction open, Action<CreatureFaction> clicked)
    {
        while (_icons.Count < chapters.Count) _icons.Add(_icon.Instantiate<FactionBarIconPresenter>(_closed));
        foreach (var (index, icon) in _icons.Index())
        {
            icon.Object.SetActive(index < chapters.Count);
            if (index < chapters.Count) icon.Setup(chapters[index], Choose);
        }
        var place = chapters.Index().FirstOrDefault(chapter => chapter.Item.Faction == open);
        _open.Object.SetActive(place.Item != null);
        if (place.Item == null) return;
        _open.Setup(place.Item, _ => { });
        Object.LayoutNow();
        _open.Rect.AnchoredPosition = _open.Rect.AnchoredPosition with { X = Rect.ToLocal(_icons[place.Index].Rect.WorldBox.Center).X };
        if (_shown != open) _open.Rect.ScaleTo(1, .18f).From(new(.85f)).Ease(Eases.OutBack);
        _shown = open;

        void Choose(CreatureFaction faction)
        {
            clicked(faction);
            _analytics.Send(_analytics.IndexEvents.SelectFaction($"{faction}", IndexEvents.UiSource.TopBar));
        }
    }
}
