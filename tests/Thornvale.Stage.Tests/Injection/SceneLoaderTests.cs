using Autofac;

namespace Thornvale.Stage.Tests;

public sealed class SceneLoaderTests : IDisposable
{
    static readonly List<string> Story = new();
    readonly string _folder = Directory.CreateTempSubdirectory("scenes").FullName;
    readonly Game _game = new();
    readonly SceneScope _services;
    readonly SceneLoader _loader;
    readonly Templates _templates;

    public SceneLoaderTests()
    {
        Story.Clear();
        File.WriteAllText(Path.Combine(_folder, "Harbour.xml"), "<Node><InjectedView/><LayerInstaller><Node id='top'/></LayerInstaller><FerryInstaller/></Node>");
        File.WriteAllText(Path.Combine(_folder, "Shore.xml"), "<Node><InjectedView/><LayerInstaller><Node id='top'/></LayerInstaller></Node>");
        File.WriteAllText(Path.Combine(_folder, "Boat.xml"), "<InjectedView/>");
        _templates = new(null, typeof(SceneLoaderTests).Assembly);
        _templates.AddFolder(_folder);
        _services = new(_game, b => b.Single<Purse>());
        _loader = new(_game, _templates, _services);
    }

    public void Dispose()
    {
        _game.Dispose();
        _services.Dispose();
        Directory.Delete(_folder, true);
    }

    [Fact]
    public void A_scene_has_its_own_services_while_it_lasts()
    {
        var scene = _loader.Load("Harbour");
        Assert.Equal(["InjectedView", "LayerInstaller", "FerryInstaller"], scene.Root.Children.Select(r => r.Name));
        var view = scene.Root.GetInChildren<InjectedView>()!;
        Assert.Same(_services.Container.Resolve<Purse>(), view.Purse);
        Assert.Same(scene.Root.Find("LayerInstaller/top"), view.Top);
        Assert.Null(view.Missing);
        _game.Loop.Step(.5f);
        Assert.True(_loader.IsLoaded("Harbour"));
        _loader.Unload("Harbour");
        _game.Loop.Step(.5f);
        Assert.Equal(["ferry made with top", "view awakes with ferry", "ferry initialized", "ferry 0.5", "ferry gone"], Story);
        Assert.False(_loader.IsLoaded("Harbour"));
        Assert.Empty(_game.Log().Errors);
    }

    [Fact]
    public void What_is_built_later_gets_the_services_of_the_scene_that_it_belongs_to()
    {
        var harbour = _loader.Load("Harbour");
        var view = harbour.Root.GetInChildren<InjectedView>()!;
        view.Object.SetParent(_game.NewScene("sea").Root); // where it is a guest
        var boat = _templates.Get("Boat").Instantiate<InjectedView>(view.Object);
        Assert.Same(harbour.Scope!.Container.Resolve<Ferry>(), boat.Ferry);
    }

    [Fact]
    public void A_missing_service_names_the_field_and_leaves_nothing_behind()
    {
        var e = Assert.Throws<InvalidOperationException>(() => _loader.Load("Shore"));
        Assert.Equal("InjectedView.Ferry: nothing is registered for Ferry", e.Message);
        Assert.Empty(_game.Scenes);
    }

    [Fact]
    public void What_a_factory_makes_belongs_to_its_maker()
    {
        Func<string, Parcel> make;
        using (var scope = new SceneScope(_services, b => b.Factory<Parcel>()))
        {
            make = scope.Container.Resolve<Func<string, Parcel>>();
            Assert.Same(_services.Container.Resolve<Purse>(), make("bread").Purse);
        }
        Assert.Empty(Story);
    }

    public sealed class Parcel(string content, Purse purse) : IDisposable
    {
        public Purse Purse => purse;
        public void Dispose() => Tell($"{content} gone");
    }

    public sealed class Purse { }

    public sealed class Ferry([Inject("Top")] SceneObject top) : IInitialize, ITick, IDisposable
    {
        readonly bool _made = Tell($"ferry made with {top.Name}");
        public void Initialize() => Tell("ferry initialized");
        public void Tick(float dt) => Tell(FormattableString.Invariant($"ferry {dt}"));
        public void Dispose() => Tell("ferry gone");
        public override string ToString() => _made ? "ferry" : "";
    }

    static bool Tell(string what) { Story.Add(what); return true; }
    internal static void Awoke(object? ferry) => Tell($"view awakes with {ferry}");
}

public sealed class InjectedView : Component
{
    [Inject] public SceneLoaderTests.Purse? Purse;
    [Inject("Top")] public SceneObject? Top;
    [Inject] public SceneLoaderTests.Ferry? Ferry;
    [Inject(Optional = true)] public IDisposable? Missing;
    protected override void Awake() => SceneLoaderTests.Awoke(Ferry);
}

public sealed class LayerInstaller : Component, ISceneInstaller
{
    [SceneField] SceneObject _top = null!;
    public void Install(ContainerBuilder services) => services.Instance(_top, "Top");
}

public sealed class FerryInstaller : Component, ISceneInstaller
{
    public void Install(ContainerBuilder services) => services.Single<SceneLoaderTests.Ferry>(eager: true);
}
