using Autofac;
using Thornvale.Stage;

namespace Thornvale.Battles.Effects;

public static class PoolRegistration
{
    /// <summary>One pool for the scene. Its layout file has the name of the class.</summary>
    /// <param name="home">Where free ones wait; nothing else may stand there.</param>
    public static void Pool<T>(this ContainerBuilder services, SceneObject home, int initialSize) where T : Component =>
        services.Register(context =>
        {
            var pool = new Pool<T>(context.Resolve<Templates>().Get(typeof(T).Name), home, context.Resolve<IInjector>());
            pool.Prepare(initialSize);
            return pool;
        }).SingleInstance();
}
