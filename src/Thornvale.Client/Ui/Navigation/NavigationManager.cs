using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>
/// Shows one feature at a time: behind a curtain the old one leaves, missing scenes are loaded, and the new one starts.
/// </summary>
public sealed partial class NavigationManager(
    [Inject("DefaultLoader")] NavigationManager.ILoader defaultLoader,
    [Inject("ExplicitLoader")] NavigationManager.ILoader explicitLoader,
    ApplicationFeaturesMap features,
    ToastManager2 toastManager,
    LogicRegistry logicRegistry,
    Templates templates,
    PresenterIndex presenters,
    Game game,
    SceneScope scope,
    ILog log)
{
    /// <summary>In square units: a fifth of the screen.</summary>
    const float LargePicture = 400_000;

    readonly Dictionary<string, IElement> _loadedRegistry = [];

    public bool InTransition { get; private set; }

    /// <summary>A curtain hides the screen.</summary>
    public bool Covered => defaultLoader.Visible || explicitLoader.Visible;

    public IElement? CurrentElement { get; private set; }

    /// <summary>The feature on the screen; while one leaves for another, still the one that leaves.</summary>
    public string? CurrentElementName { get; private set; }

    /// <summary>Those of the arriving feature as soon as it is on its way.</summary>
    public object? CurrentParameters { get; private set; }

    /// <summary>The scene of a feature whose entry names no element registers one when it loads.</summary>
    public IDisposable Register(string feature, IElement element)
    {
        _loadedRegistry.Add(feature, element);
        return new GenericDisposable(() => _loadedRegistry.Remove(feature));
    }

    RootScene RootScene => logicRegistry.Get<RootScene>("RootScene")!;

    /// <summary>Whether anybody has brought such a feature.</summary>
    public bool Exists(string feature) => features.FeaturesMap.ContainsKey(feature);

    IFeatureEntry? Entry(string feature)
    {
        var entry = features.FeaturesMap.GetValueOrDefault(feature);
        if (entry == null) log.Error($"Feature {feature} doesn't exist");
        return entry;
    }

    /// <summary>Only <c>ApplicationNavigation</c> calls this: it knows whether now is the time, and how to get back.</summary>
    /// <param name="arrived">The feature stands. The player can use it before the curtain has gone.</param>
    /// <returns>False when there is no such feature; then nothing has changed.</returns>
    public async Task<bool> SwitchTo(string feature, object? parameters, Action? arrived = null)
    {
        if (Entry(feature) is not { } entry) return false;
        InTransition = true;
        try
        {
            CurrentParameters = parameters;
            if (CurrentElementName != feature) await Change(entry, parameters, arrived);
            else
            {
                await (CurrentElement?.Restart(parameters) ?? Task.CompletedTask);
                arrived?.Invoke();
            }
            return true;
        }
        finally { InTransition = false; }
    }

    async Task Change(IFeatureEntry entry, object? parameters, Action? arrived)
    {
        var mustLoad = !RootScene.AreLoaded(entry.Scenes);
        var arriving = mustLoad ? null : Element(entry);
        var curtain = Curtain(mustLoad ? LoaderMode.EXPLICIT : WantedMode(entry.Name, arriving));
        if (curtain is { Visible: false })
        {
            Task.Run(() => DecodePictures(entry)).Forget();
            toastManager.ClearAll();
            await curtain.Show();
        }
        try
        {
            if (CurrentElement != null) await CurrentElement.TearDown();
            if (mustLoad)
            {
                await RootScene.LoadScenes(entry.Scenes);
                arriving = Element(entry);
            }
            (CurrentElementName, CurrentElement) = (entry.Name, arriving);
            if (arriving != null) await arriving.StartUp(parameters);
            arrived?.Invoke();
        }
        finally
        {
            if (curtain is { Visible: true })
            {
                await game.Drawn();
                await curtain.Hide();
            }
        }
    }

    /// <summary>The large ones, which take long.</summary>
    void DecodePictures(IFeatureEntry entry)
    {
        try
        {
            var layouts = entry.Panels.Count > 0 ? entry.Panels.Select(presenters.Find) : entry.Scenes.Select(templates.Get);
            foreach (var picture in layouts.SelectMany(layout => layout?.Pictures ?? []).Distinct())
                if (picture.Size.X * picture.Size.Y >= LargePicture) picture.DecodeAhead();
        }
        catch (Exception) { /* whoever shows them hears of it */ }
    }

    IElement? Element(IFeatureEntry entry) =>
        entry.Element is { } service ? (IElement)scope.Container.Resolve(service) : _loadedRegistry.GetValueOrDefault(entry.Name);

    LoaderMode WantedMode(string feature, IElement? arriving)
    {
        var leaving = CurrentElement?.TearDownLoader(feature) ?? LoaderMode.DEFAULT;
        var coming = arriving?.StartUpLoader(CurrentElementName) ?? LoaderMode.DEFAULT;
        return coming == LoaderMode.DEFAULT ? leaving : coming;
    }

    /// <summary>A curtain that is down already stays, whatever is wanted.</summary>
    ILoader? Curtain(LoaderMode mode) =>
        mode == LoaderMode.EXPLICIT || explicitLoader.Visible ? explicitLoader
        : mode == LoaderMode.DEFAULT || defaultLoader.Visible ? defaultLoader
        : null;
}
