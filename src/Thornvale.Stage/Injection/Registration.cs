using Autofac;
using Autofac.Builder;
using Autofac.Features.AttributeFilters;

namespace Thornvale.Stage;

/// <summary>
/// The container is told the class as a value. For a class that it is told as a type argument the runtime first makes a dozen classes of its
/// own, and there are hundreds.
/// </summary>
public static class Registration
{
    /// <summary>The one way to register a service: one per scope, under its class and interfaces, with its IInitialize and ITick calls.</summary>
    /// <param name="eager">Made when the scope opens and not when first asked for.</param>
    public static IRegistrationBuilder<object, SimpleActivatorData, SingleRegistrationStyle> Single<T>(this ContainerBuilder b, bool eager = false) where T : class
    {
        var type = typeof(T);
        var r = RegistrationBuilder.ForDelegate(type, (context, _) => ServiceMaker.Make(type, context))
            .As([type, .. type.GetInterfaces().Where(face => face != typeof(IDisposable))]).SingleInstance()
            .OnActivated(static e => e.Context.Resolve<ScopeHooks>().Add(e.Instance));
        r.RegistrationData.DeferredCallback = b.RegisterCallback(registry => RegistrationBuilder.RegisterSingleComponent(registry, r));
        if (eager) r.AutoActivate();
        return r;
    }

    /// <summary>
    /// Registers a class that is made anew each time. Ask for Func&lt;T&gt;, or Func&lt;A, T&gt; to give it arguments; with two
    /// arguments of one type ask for a delegate that names them. Who makes an object also ends it: the scope doesn't keep it.
    /// </summary>
    public static IRegistrationBuilder<object, ConcreteReflectionActivatorData, SingleRegistrationStyle> Factory<T>(this ContainerBuilder b) where T : class =>
        b.RegisterType(typeof(T)).InstancePerDependency().ExternallyOwned().WithAttributeFiltering();

    /// <summary>Registers what stands in a scene, such as a layer of panels. With a name several of one class can be told apart.</summary>
    public static void Instance<T>(this ContainerBuilder b, T instance, string? name = null) where T : class
    {
        var r = b.RegisterInstance(instance).ExternallyOwned();
        if (name == null) r.AsSelf().AsImplementedInterfaces(); else r.Named<T>(name);
    }

    /// <summary>Registers a pool of objects that a layout file describes. Ask for a Pool&lt;T&gt;.</summary>
    /// <param name="home">Where free ones wait; nothing else may stand there.</param>
    /// <param name="layout">The layout file, when it has not the name of the class.</param>
    public static void Pool<T>(this ContainerBuilder b, SceneObject home, int initialSize, string? layout = null) where T : Component =>
        b.Register(context =>
        {
            var pool = new Pool<T>(context.Resolve<Templates>().Get(layout ?? typeof(T).Name), home, context.Resolve<IInjector>());
            pool.Prepare(initialSize);
            return pool;
        }).SingleInstance();
}
