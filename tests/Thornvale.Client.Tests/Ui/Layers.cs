namespace Thornvale.Client.Tests.Ui;

/// <summary>All layers of the framework in one scene, each with presenters for notes and questions.</summary>
sealed class Layers
{
    public readonly Game Game = new();
    public readonly List<string> Log = [];
    public readonly BackButtonManager Back = new();
    static readonly Assets Content = new(new MemoryLog());
    readonly SceneObject _root;

    static Layers() => Content.AddFolder(Path.Combine(AppContext.BaseDirectory, "content"), "local_common");

    public Layers()
    {
        var scope = new SceneScope(Game, services =>
        {
            services.Instance(Back);
            services.Instance(new LogicRegistry());
        });
        var templates = new Templates(Content, typeof(WindowStack).Assembly, typeof(Layers).Assembly);
        _root = templates.Get("TestLayers").Instantiate(null, scope);
        Game.NewScene("test").AddRoot(_root);
        foreach (var map in _root.GetAllInChildren<PresenterMap>(includeInactive: true))
        {
            map.Register<Note>(New<NotePresenter>());
            map.Register<Question>(New<QuestionPresenter>());
        }
    }

    public T Get<T>() where T : Component => _root.GetInChildren<T>(includeInactive: true)!;
    /// <summary>The slot that moves both panels at once.</summary>
    public ExclusivePanelManager Simultaneous => _root.GetAllInChildren<ExclusivePanelManager>(includeInactive: true).Last();
    public Note Note(string name) => new(name, Log);
    public void Run(Func<Task> work) => Game.Loop.Run(work);
    /// <summary>Does something on the loop and lets so much time pass.</summary>
    public void Run(Action action, double seconds) => Run(() => { action(); return Game.Loop.Delay(seconds); });

    /// <summary>What happened since the last call.</summary>
    public string Happened()
    {
        var text = string.Join(", ", Log);
        Log.Clear();
        return text;
    }

    public T New<T>() where T : Component, new() => new SceneObject(typeof(T).Name, _root).Add<T>();
}
