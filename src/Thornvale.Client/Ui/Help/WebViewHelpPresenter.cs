using System.Text;
using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Downloads;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Core.Shared;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Client.Ui.Help;

/// <summary>Fetches the model's page, from another host when one is away, and shows it.</summary>
public sealed class WebViewHelpPresenter : PanelCanvas<WebViewHelpPanel>, IWindowOptions
{
    [SceneField] WindowFrame _frame = null!;
    [SceneField] SignButton _back = null!;
    [SceneField] SceneObject _loadingIndicator = null!, _unreachable = null!;
    [SceneField] ScrollView _contentArea = null!;
    /// <summary>One for each <see cref="HelpBlockKind"/>.</summary>
    [SceneField] Template[] _blocks = [];
    [Inject] StaticContentManager _staticContentManager = null!;
    [Inject] WebDownloads _downloads = null!;
    [Inject] AnalyticsManager _analyticsManager = null!;
    [Inject] SignalBus _signalBus = null!;

    public bool UseCurtain => true;
    public bool HideParentWindow => false;
    public bool CanDefaultClose => true;
    public bool TransparentCurtain => false;

    protected override void BindModel()
    {
        var model = Model;
        _frame.TitleIds = $"webcontent.header.{model.ContentName.ToLowerInvariant()}";
        _frame.CloseClicked += model.Close;
        model.PageChanged += Load;
        DisposeOnUnbind(new GenericDisposable(() =>
        {
            _frame.CloseClicked -= model.Close;
            model.PageChanged -= Load;
            Report(HelpEvents.HelpAction.Close, model);
        }));
        DisposeOnUnbind(_back.Subscribe(model.TurnBack));
        DisposeOnUnbind(_signalBus.Subscribe<OnGoBackWillBeDisabled>(model.Close)); // afterwards nobody could
        Report(HelpEvents.HelpAction.View, model);
        Load();
    }

    protected override void UnbindModel() => Clear();

    void Report(HelpEvents.HelpAction action, WebViewHelpPanel model) =>
        _analyticsManager.Send(_analyticsManager.HelpEvents.HelpWindowEvent(action, model.ContentName));

    void Load() => LoadAsync(Model, CancelOnUnbind()).Forget();

    async Task LoadAsync(WebViewHelpPanel model, CancellationToken token)
    {
        var url = model.ContentUrl;
        Clear();
        _back.Object.SetActive(model.CanTurnBack);
        _loadingIndicator.SetActive(true);
        var page = await Fetch(url, token);
        if (token.IsCancellationRequested || url != model.ContentUrl) return;
        _loadingIndicator.SetActive(false);
        _unreachable.SetActive(page == null);
        if (page != null) Show(page, model);
    }

    async Task<HelpPage?> Fetch(string page, CancellationToken token)
    {
        foreach (var address in _staticContentManager.GetAlternativeAddresses(_staticContentManager.StaticContentPath + page))
            if (await _downloads.Get(address, token) is { } html && HelpPage.Parse(Encoding.UTF8.GetString(html)) is { } read) return read;
        return null;
    }

    void Show(HelpPage page, WebViewHelpPanel model)
    {
        RectTransform? start = null;
        foreach (var block in page.Blocks)
        {
            var view = _blocks[(int)block.Kind].Instantiate<HelpBlockView>(_contentArea.Content.Object);
            view.Setup(block, model.OpenLink);
            if (block.Anchor.Length > 0 && block.Anchor == model.ContentAnchor) start = view.Rect;
        }
        if (start != null) _contentArea.ScrollTo(start, 0);
        else _contentArea.NormalizedPosition = new(0, 1);
    }

    void Clear()
    {
        foreach (var block in _contentArea.Content.Object.Children.ToArray()) block.Destroy();
        _unreachable.SetActive(false);
    }
}
