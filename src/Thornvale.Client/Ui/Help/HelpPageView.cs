using System.Numerics;
using System.Text;
using Thornvale.Client.Services.Downloads;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Help;

/// <summary>Fetches a page, from another host when one is away, and shows it.</summary>
public sealed class HelpPageView : Component
{
    [SceneField] SceneObject _loadingIndicator = null!, _unreachable = null!;
    [SceneField] ScrollView _contentArea = null!;
    /// <summary>One for each <see cref="HelpBlockKind"/> that its pages have.</summary>
    [SceneField] Template[] _blocks = [];
    [Inject] StaticContentManager _staticContentManager = null!;
    [Inject] WebDownloads _downloads = null!;
    List<HelpBlockView> _views = [];
    string _address = "";

    /// <summary>The window around it is as long as the page.</summary>
    public bool Fits { get; set; }

    protected override void Awake()
    {
        if (Fits) _contentArea.Object.Add<FitWindow>();
    }

    /// <param name="page">Its address, or its name among the pages of the player's language.</param>
    /// <param name="anchor">Where on the page to begin.</param>
    /// <returns>What the page consists of; nothing when it can't be had, or another one was wanted meanwhile.</returns>
    public async Task<IReadOnlyList<HelpBlockView>> Load(string page, string? anchor, Action<string> openLink, CancellationToken token)
    {
        Clear();
        _address = page;
        _loadingIndicator.SetActive(true);
        var found = await Fetch(Uri.IsWellFormedUriString(page, UriKind.Absolute) ? page : _staticContentManager.StaticContentPath + page, token);
        if (token.IsCancellationRequested || page != _address) return [];
        _loadingIndicator.SetActive(false);
        _unreachable.SetActive(found == null);
        if (found == null) return [];
        Show(found, openLink);
        Begin(anchor);
        return _views;
    }

    public void Clear()
    {
        (_address, _views) = ("", []);
        foreach (var block in _contentArea.Content.Object.Children.ToArray()) block.Destroy();
        _unreachable.SetActive(false);
    }

    async Task<HelpPage?> Fetch(string page, CancellationToken token)
    {
        foreach (var address in _staticContentManager.GetAlternativeAddresses(page))
            if (await _downloads.Get(address, token) is { } html && HelpPage.Parse(Encoding.UTF8.GetString(html)) is { } read) return read;
        return null;
    }

    void Show(HelpPage page, Action<string> openLink)
    {
        foreach (var block in page.Blocks.Where(block => (int)block.Kind < _blocks.Length))
        {
            var view = _blocks[(int)block.Kind].Instantiate<HelpBlockView>(_contentArea.Content.Object);
            view.Setup(block, openLink);
            _views.Add(view);
        }
    }

    /// <summary>How far the reader is below the top of the page.</summary>
    public float Below => (1 - _contentArea.NormalizedPosition.Y) * (_contentArea.Content.Size.Y - _contentArea.Rect.Size.Y);

    /// <summary>Goes to where the anchor is, or so far below the top.</summary>
    public void Begin(string? anchor, float below = 0)
    {
        if (_views.Find(view => view.Block!.Anchor is { Length: > 0 } here && here == anchor) is { } start)
        {
            _contentArea.ScrollTo(start.Rect, 0);
            return;
        }
        _contentArea.NormalizedPosition = new(0, 1);
        _contentArea.Content.AnchoredPosition += new Vector2(0, below);
    }
}
