using Thornvale.Client.Contracts.Index;
using Thornvale.Heroes.Index.Details;

namespace Thornvale.Heroes.Index;

/// <summary>The book of all heroes and relics that there are.</summary>
public sealed class IndexFeature : NavigationElementBase
{
    const string Art = "local_lexicon";

    readonly IndexMainPanel _book;
    readonly HeroesIndexHeroDetailsPanel2 _details;
    readonly LexiconService _lexicon;
    readonly RootSceneHelper _rootSceneHelper;
    readonly BackButtonManager _backButtonManager;
    readonly ApplicationNavigation _applicationNavigation;
    readonly AssetBundleManager _bundles;

    public IndexFeature(IndexMainPanel book, HeroesIndexHeroDetailsPanel2 details, LexiconService lexicon, RootSceneHelper rootSceneHelper,
        BackButtonManager backButtonManager, ApplicationNavigation applicationNavigation, AssetBundleManager bundles)
    {
        (_book, _details, _lexicon, _rootSceneHelper) = (book, details, lexicon, rootSceneHelper);
        (_backButtonManager, _applicationNavigation, _bundles) = (backButtonManager, applicationNavigation, bundles);
        details.ShowPreview = ShowPreview;
    }

    public override async Task StartUp(object? parameters)
    {
        await _bundles.HoldBundle(Art, this);
        await Setup(parameters);
    }

    public override Task Restart(object? parameters)
    {
        _backButtonManager.ResetCurrentFeature();
        return Setup(parameters);
    }

    Task Setup(object? parameters)
    {
        _lexicon.Initialize();
        _book.Open(parameters as IndexParameters ?? new());
        return ShowBook();
    }

    public override Task TearDown()
    {
        _backButtonManager.ResetCurrentFeature();
        _book.Leave();
        _lexicon.Clear();
        _bundles.ReleaseBundle(Art, this);
        return Task.CompletedTask;
    }

    Task ShowBook() => _rootSceneHelper.SetupDefault(_book, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: true);

    /// <summary>The hero alone, as large as the screen. Going back leads to his page.</summary>
    Task ShowPreview()
    {
        _backButtonManager.PushRestoreAction(() => ShowBook().Forget());
        var preview = new HeroPreviewPanel(_applicationNavigation);
        if (_details.IsPredicted) preview.Initialize(_details.Creature, forceMaxAwakening: true);
        else preview.Initialize(_details.SelectedHero.Config);
        return _rootSceneHelper.SetupFullScreen(preview, isPlusVisible: true);
    }
}
