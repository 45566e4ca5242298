namespace Thornvale.Social.Events;

/// <summary>Shows the page of an event. What changes on it follows by itself.</summary>
public sealed class EventsDetailsPanelPresenter : PanelBase<EventsDetailsPanel>
{
    [SceneField] SignButton _closeButton = null!;
    [SceneField] HelpPageView _page = null!;
    EventBlock[] _blocks = [];

    protected override void BindModel()
    {
        DisposeOnUnbind(_closeButton.Subscribe(Model.Close));
        Load(CancelOnUnbind()).Forget();
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        _blocks = [];
        _page.Clear();
    }

    async Task Load(CancellationToken token)
    {
        var blocks = await _page.Load(Model.Item.ContentHtml, Model.ContentAnchor, Model.OpenLink, token);
        if (blocks.Count == 0) return;
        _blocks = [.. blocks.OfType<EventBlock>()];
        Refresh();
        Model.PageShown();
    }

    void Refresh()
    {
        foreach (var block in _blocks) block.Show(Model);
    }
}
