using System.Reflection;
using Autofac;
using Autofac.Features.AttributeFilters;

namespace Thornvale.Stage;

/// <summary>
/// A field of a component that the scene's scope fills before Awake. With a name it takes the service registered under that
/// name; the same works on a constructor argument: Ferry([Inject("Harbour")] SceneObject harbour).
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Parameter)]
public sealed class InjectAttribute(string? name = null) : ParameterFilterAttribute
{
    public string? Name => name;
    /// <summary>Leaves the field as it is when nothing is registered.</summary>
    public bool Optional { get; set; }

    public override object? ResolveParameter(ParameterInfo parameter, IComponentContext context) => Resolve(context, parameter.ParameterType);
    public override bool CanResolveParameter(ParameterInfo parameter, IComponentContext context) =>
        name == null ? context.IsRegistered(parameter.ParameterType) : context.IsRegisteredWithName(name, parameter.ParameterType);

    internal object? Resolve(IComponentContext context, Type type) =>
        (name == null ? context.TryResolve(type, out var service) : context.TryResolveNamed(name, type, out service)) ? service : null;
}
