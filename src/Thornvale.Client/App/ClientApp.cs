using System.Reflection;
using Autofac;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Configuration;
using Thornvale.Client.Services.Downloads;
using Thornvale.Client.Services.Settings;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Net;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Client.App;

/// <summary>The running client: its services, the layers of the root scene, and the scenes of every feature.</summary>
public sealed class ClientApp : IDisposable
{
    readonly Game _game;
    readonly Assets _assets;
    readonly IFeatureModule[] _features;
    readonly ClientOptions _options;

    /// <param name="assemblies">Where features, layout files and texts are.</param>
    /// <param name="time">The clock that everything follows; tests hand in one that their loop drives.</param>
    /// <param name="options">What the game's makers decide; by default a server on this computer.</param>
    /// <param name="assets">Those that were installed, when somebody has opened them already.</param>
    public ClientApp(Game game, IReadOnlyCollection<Assembly> assemblies, BundleFolders folders, SettingsStore settings, TimeProvider? time = null,
        DeveloperMode? developer = null, ClientOptions? options = null, Assets? assets = null)
    {
        _game = game;
        _options = options ?? new();
        _features = [.. assemblies.SelectMany(a => a.GetTypes()).Where(t => !t.IsAbstract && t.IsAssignableTo(typeof(IFeatureModule)))
            .Select(t => (IFeatureModule)Activator.CreateInstance(t)!)];
        _assets = assets ?? new(game.Log);
        if (assets == null) _assets.AddFolder(folders.Program, _options.Offline ? "*" : "local"); // the others are downloaded
        game.Fonts.Load(_assets);

        game.SortingLayers.Add("Windows"); // over whole screens, with their curtain
        game.SortingLayers.Add("Tutorial"); // what a lesson lifts out of a screen or window
        game.SortingLayers.Add("Messages");
        game.SortingLayers.Add("Curtains");
        var (templates, features) = (new Templates(_assets, assemblies), new ApplicationFeaturesMap(_features));
        var presenters = new PresenterIndex(templates);
        templates.Prepare(["RootScene", .. ApplicationFeaturesMap.PreliminaryScenes, .. features.BootScenes]);
        SceneObject root = null!;
        Scope = new(game, services =>
        {
            services.RegisterInstance(_assets).AsSelf().As<IAssets>().ExternallyOwned();
            services.Instance(templates);
            services.Instance(presenters);
            services.Instance(settings);
            services.Instance(folders);
            services.Instance(developer ?? new());
            services.Instance(_options);
            services.RegisterInstance(time ?? TimeProvider.System).As<TimeProvider>().ExternallyOwned();
            services.Instance(new BuiltInTexts(assemblies));
            services.Single<LocalizationManager>();
            services.Single<BackButtonManager>();
            services.Single<LogicRegistry>();
            services.Single<NavigationManager>();
            services.Single<ApplicationNavigation>();
            services.Single<FeaturesManager>();
            services.Single<FeatureGuide>();
            services.Single<RedDots>();
            services.Instance(features);
            services.Single<ServerClock>();
            services.Single<SettingsManager>(eager: true); // it must hear of every new account
            services.Single<SoundsManager>();
            services.Single<SceneLoader>();
            foreach (var feature in _features) feature.Install(services);
            root = templates.Get("RootScene").Instantiate(null); // it was read meanwhile
            foreach (var installer in root.GetAllInChildren<ISceneInstaller>(includeInactive: true)) installer.Install(services);
        });
        var language = Scope.Container.Resolve<LocalizationManager>();
        void TakeLetters() => game.Fonts.Letters = language.GetText("locale.letters");
        TakeLetters();
        language.OnChange += TakeLetters;
        Scope.InjectAll(root);
        game.NewScene("RootScene").AddRoot(root);

        var clock = Scope.Container.Resolve<ServerClock>();
        game.Updates.Add(new ClockUpdate(clock));
        // For tests and pictures: nobody comes too late for what is being read, or asked of the server.
        var (bundles, downloads, rest, connection) = (Get<AssetBundleManager>(), Get<WebDownloads>(), Get<RestApi>(), Get<KivConnection>());
        var (configuration, texts) = (Get<GlobalConfigService>(), Get<TranslationsService>());
        game.Loop.WaitsOutside = () => configuration.Busy || texts.Busy ||
            !_options.ServerStarted.IsCompleted || bundles.Busy || bundles.Downloading || downloads.Busy || rest.Busy || connection.Busy;
        game.Input.Back += Scope.Container.Resolve<ApplicationNavigation>().HardwareGoBack;
    }

    public SceneScope Scope { get; }

    public T Get<T>() where T : notnull => Scope.Container.Resolve<T>();

    RootScene RootScene => Get<LogicRegistry>().Get<RootScene>()!;

    /// <summary>Leads the player from the first frame into the game.</summary>
    public async Task Start()
    {
        if (_options.Offline)
        {
            await LoadScenes();
            if (Get<Templates>().Has("Lobby")) await Get<ApplicationNavigation>().OpenLobbyAsync();
            return;
        }
        await LoadBundleList();
        var start = Get<ApplicationStart>();
        start.SignIn(); // the server is asked while the first screens are built
        await RootScene.LoadScenes(ApplicationFeaturesMap.PreliminaryScenes);
        RootScene.LoadScenes(Get<ApplicationFeaturesMap>().BootScenes).Forget(); // while the terms are read, or the loading screen's pictures are drawn
        await start.ShowGame(RootScene.HidePreloader);
    }

    /// <summary>Builds the scenes that a player finds loaded, but shows none: all that the gallery needs.</summary>
    public async Task LoadScenes()
    {
        if (!Get<AssetBundleMap>().Ready) await LoadBundleList(); // the gallery comes again with each page
        await RootScene.LoadScenes([.. ApplicationFeaturesMap.PreliminaryScenes, .. Get<ApplicationFeaturesMap>().BootScenes]);
        RootScene.HidePreloader();
    }

    /// <summary>What was installed with the program is there at once; the content server's manifest may follow.</summary>
    async Task LoadBundleList()
    {
        await Get<AssetBundleManager>().LoadManifestAsync();
        Get<AssetBundleMap>().Initialize();
    }

    public void Dispose()
    {
        foreach (var scene in _game.Scenes.Reverse().ToArray()) scene.Unload();
        Scope.Dispose();
        _assets.Dispose();
    }

    sealed class ClockUpdate(ServerClock clock) : IUpdate
    {
        public void Update(float dt) => clock.Update();
    }
}
