#nullable disable
using System.Reflection;
using Autofac;
using Autofac.Builder;
namespace Thornvale.Stage;

public interface IInitialize { void Initialize(); }
public interface ITick { void Tick(float dt); }

/// <summary>The life-cycle callbacks of what one scope made, in the order it was made.</summary>
public sealed class ScopeHooks
{
    readonly List<IInitialize> _new = new(); readonly List<ITick> _ticks = new();
    public void Add(object o) { if (o is IInitialize i) _new.Add(i); if (o is ITick t) _ticks.Add(t); }
    public void Initialize() { for (int i = 0; i < _new.Count; i++) _new[i].Initialize(); _new.Clear(); }
    public void Tick(float dt) { if (_new.Count > 0) Initialize(); for (int i = 0; i < _ticks.Count; i++) _ticks[i].Tick(dt); }
}

/// <summary>The injection scope of one scene: fills [Inject] fields of components and runs the hooks of its services.</summary>
public sealed class SceneScope : IInjector, IDisposable
{
    readonly ILifetimeScope _scope; readonly Dictionary<Type, (FieldInfo, object)[]> _plans = new();
    public SceneScope(ILifetimeScope parent, Action<ContainerBuilder> install)
    {
        _scope = parent.BeginLifetimeScope("scene", b =>
        {
            b.RegisterInstance(this).As<IInjector>().ExternallyOwned();
            b.RegisterType<ScopeHooks>().InstancePerLifetimeScope();
            install(b);
        });
        Hooks = _scope.Resolve<ScopeHooks>();
        Hooks.Initialize();
    }
    public ILifetimeScope Container => _scope;
    public ScopeHooks Hooks { get; }

    /// <summary>Services are one per scope, so a class's values are looked up once and then only assigned.</summary>
    public void Inject(Component c)
    {
        var type = c.GetType();
        if (!_plans.TryGetValue(type, out var plan))
            _plans[type] = plan = Injection.Fields(type).Select(f => (f, _scope.ResolveOptional(f.FieldType) ?? throw new InvalidOperationException($"{type.Name}.{f.Name}: nothing is registered for {f.FieldType.Name}"))).ToArray();
        foreach (var (field, value) in plan) field.SetValue(c, value);
    }
    public void Dispose() => _scope.Dispose();
}

public static class Registration
{
    /// <summary>The one way to register a service: one per scope, under its class and interfaces, with its hooks.</summary>
    public static IRegistrationBuilder<T, ConcreteReflectionActivatorData, SingleRegistrationStyle> Single<T>(this ContainerBuilder b, bool eager = false) where T : class
    {
        var r = b.RegisterType<T>().AsSelf().AsImplementedInterfaces().SingleInstance().OnActivated(e => e.Context.Resolve<ScopeHooks>().Add(e.Instance));
        if (eager) r.AutoActivate();
        return r;
    }
}
