using System.Reflection;
using Autofac;

namespace Thornvale.Stage;

/// <summary>
/// An injection scope: the one of the whole game, or one of a scene below it. It fills [Inject] fields of components and
/// runs the hooks of its services.
/// </summary>
public sealed class SceneScope : IInjector, IDisposable
{
    readonly ILifetimeScope _scope;
    readonly Game _game;
    readonly Dictionary<Type, (FieldInfo Field, object Value)[]> _plans = new();

    /// <summary>The scope of the game, which all scenes share.</summary>
    public SceneScope(Game game, Action<ContainerBuilder> install)
    {
        var b = new ContainerBuilder();
        b.RegisterType<ScopeHooks>().InstancePerLifetimeScope();
        b.RegisterInstance(game).ExternallyOwned();
        b.RegisterInstance(game.Loop).ExternallyOwned();
        b.RegisterInstance(game.Tweens).ExternallyOwned();
        b.RegisterInstance(game.Input).ExternallyOwned();
        b.RegisterInstance(game.Sounds).ExternallyOwned();
        b.RegisterInstance(game.Log).As<ILog>().ExternallyOwned();
        b.RegisterInstance(this).AsSelf().As<IInjector>().ExternallyOwned();
        install(b);
        _game = game;
        game.Scope = this;
        _scope = b.Build();
        Hooks = Start(initialize: true);
    }

    /// <summary>A scope below another one: it sees that one's services and owns its own.</summary>
    public SceneScope(SceneScope parent, Action<ContainerBuilder> install) : this(parent, install, initialize: true) { }

    internal SceneScope(SceneScope parent, Action<ContainerBuilder> install, bool initialize)
    {
        _game = parent._game;
        _scope = parent._scope.BeginLifetimeScope("scene", b =>
        {
            b.RegisterInstance(this).AsSelf().As<IInjector>().ExternallyOwned();
            install(b);
        });
        Hooks = Start(initialize);
    }

    ScopeHooks Start(bool initialize)
    {
        var hooks = _scope.Resolve<ScopeHooks>();
        if (initialize) hooks.Initialize();
        _game.Updates.Add(hooks);
        return hooks;
    }

    public ILifetimeScope Container => _scope;
    internal ScopeHooks Hooks { get; }

    /// <summary>Services are one per scope, so a class's values are looked up once and then only assigned.</summary>
    public void Inject(Component component)
    {
        var type = component.GetType();
        if (!_plans.TryGetValue(type, out var plan)) _plans[type] = plan = Plan(type);
        foreach (var (field, value) in plan) field.SetValue(component, value);
    }

    /// <summary>Fills all components of a tree, for one that was built without an injector.</summary>
    public void InjectAll(SceneObject root)
    {
        foreach (var c in root.GetAllInChildren<Component>(includeInactive: true)) Inject(c);
    }

    (FieldInfo, object)[] Plan(Type type)
    {
        var plan = new List<(FieldInfo, object)>();
        foreach (var field in Injection.Fields(type))
        {
            var inject = field.GetCustomAttribute<InjectAttribute>()!;
            if (inject.Resolve(_scope, field.FieldType) is { } value) plan.Add((field, value));
            else if (!inject.Optional)
                throw new InvalidOperationException($"{type.Name}.{field.Name}: nothing is registered for {field.FieldType.Name}" +
                    (inject.Name == null ? "" : $" named \"{inject.Name}\""));
        }
        return plan.ToArray();
    }

    public void Dispose()
    {
        _game.Updates.Remove(Hooks);
        _scope.Dispose();
    }
}
