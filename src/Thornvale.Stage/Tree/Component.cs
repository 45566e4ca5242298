namespace Thornvale.Stage;

/// <summary>
/// Behaviour on an object. Awake comes once, before the first OnEnable; OnDestroy comes only after an Awake.
/// An exception in a callback is logged with the place in the tree, and the game goes on.
/// </summary>
public abstract class Component
{
    bool _enabled = true, _on, _awake, _ended;
    CancellationTokenSource? _lifetime;

    public SceneObject Object { get; private set; } = null!;
    public RectTransform Rect => Object.Rect;
    /// <summary>The running game. Only an object in a scene has one.</summary>
    public Game Game => Object.Scene?.Game ?? throw new InvalidOperationException($"{this} is in no scene");
    public bool Enabled { get => _enabled; set { if (_enabled != value) { _enabled = value; if (Object != null) Sync(); } } }
    public bool ActiveAndEnabled => _on;

    /// <summary>Cancelled when the component ends: hand it to everything that it awaits.</summary>
    public CancellationToken Lifetime
    {
        get
        {
            if (_ended) return new CancellationToken(true);
            return (_lifetime ??= new()).Token;
        }
    }

    protected virtual void Awake() { }
    protected virtual void OnEnable() { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }

    /// <summary>What the engine's own base classes need before Awake, so that nobody has to call a base method.</summary>
    internal virtual void BeforeAwake() { }

    internal void Attach(SceneObject o) => Object = Object == null ? o : throw new InvalidOperationException($"{GetType().Name} is already on {Object}");

    /// <summary>Brings the component in line with its own switch and its object.</summary>
    internal void Sync() => Switch(_enabled && !_ended && Object.Active);

    void Switch(bool on)
    {
        if (on == _on) return;
        _on = on;
        var game = Game;
        if (on)
        {
            if (!_awake)
            {
                _awake = true;
                if (!Try(game, BeforeAwake) || !Try(game, Awake)) { _on = _enabled = false; return; }
            }
            if (_on) Try(game, OnEnable);
            if (_on && this is IUpdate u) game.Updates.Add(u);
        }
        else
        {
            if (this is IUpdate u) game.Updates.Remove(u);
            Try(game, OnDisable);
        }
    }

    internal void End()
    {
        if (_ended) return;
        Switch(false);
        _ended = true;
        _lifetime?.Cancel();
        if (!_awake) return;
        if (Object.Scene is { } scene) Try(scene.Game, OnDestroy); else OnDestroy();
    }

    bool Try(Game game, Action callback)
    {
        using var entry = game.Loop.Enter();
        try { callback(); return true; }
        catch (Exception e) { game.Report(e, this); return false; }
    }

    public override string ToString() => $"{Object?.Path} ({GetType().Name})";
}
