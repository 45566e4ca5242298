using Autofac;
using Thornvale.Stage;

namespace Thornvale.Battles.Effects;

public static class PoolRegistration
{
    /// <summary>One pool for the scene.</summary>
    /// <param name="home">Where free ones wait; nothing else may stand there.</param>
    /// <param name="layout">The layout file, when it has not the name of the class.</param>
    public static void Pool<T>(this ContainerBuilder services, SceneObject home, int initialSize, string? layout = null) where T : Component =>
        services.Register(context =>
        {
            var pool = new Pool<T>(context.Resolve<Templates>().Get(layout ?? typeof(T).Name), home, context.Resolve<IInjector>());
            pool.Prepare(initialSize);
            return pool;
        }).SingleInstance();
}
