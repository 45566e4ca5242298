using System.Reflection;
using Autofac;

namespace Thornvale.Stage;

/// <summary>
/// Calls a service's constructor with what is registered for its parameters. The container could do so itself, but would look through the constructors
/// of all services while the game starts, for as long as all else in it takes.
/// </summary>
static class ServiceMaker
{
    public static object Make(Type type, IComponentContext context)
    {
        var constructor = type.GetConstructors() is [var only] ? only : throw new InvalidOperationException($"{type} needs one public constructor");
        var arguments = Array.ConvertAll(constructor.GetParameters(), parameter => Argument(parameter, context));
        return constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    static object? Argument(ParameterInfo parameter, IComponentContext context)
    {
        var type = parameter.ParameterType;
        if (parameter.GetCustomAttribute<InjectAttribute>() is { } inject && inject.Resolve(context, type) is { } chosen) return chosen;
        return !parameter.HasDefaultValue ? context.Resolve(type) : context.TryResolve(type, out var service) ? service : parameter.DefaultValue;
    }
}
