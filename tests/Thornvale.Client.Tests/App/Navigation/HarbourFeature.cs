using Autofac;

namespace Thornvale.Client.Tests.App.Navigation;

/// <summary>A feature that writes down what happens to it.</summary>
public sealed class HarbourModule : IFeatureModule
{
    public void Install(ContainerBuilder services) => services.Single<HarbourElement>();
    public IEnumerable<IFeatureEntry> Features => [new HarbourFeatureEntry(), new QuayFeatureEntry()];
}

public sealed class QuayFeatureEntry() : FeatureEntryBase("Quay");

public sealed class HarbourFeatureEntry() : FeatureEntryBase("Harbour", "HarbourScene")
{
    public override bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters)
    {
        parsedParameters = string.Join(' ', path.Concat(parameters.Select(parameter => $"{parameter.Name}:{parameter.Value}")));
        return path is not ["closed"];
    }
}

public sealed class HarbourScene : RootElementBase
{
    [Inject] NavigationManager _navigation = null!;
    [Inject] HarbourElement _element = null!;

    public override async Task Load()
    {
        _element.Events.Add("load");
        DisposeOnUnload(_navigation.Register("Harbour", _element));
        await Game.Loop.NextFrame();
        if (_element.Storm) throw new InvalidOperationException("a storm");
    }
}

public sealed class HarbourElement : NavigationElementBase
{
    public readonly List<string> Events = [];
    public bool Storm;

    public override Task StartUp(object? parameters)
    {
        Events.Add($"start {parameters}");
        return Task.CompletedTask;
    }

    public override Task Restart(object? parameters)
    {
        Events.Add($"restart {parameters}");
        return Task.CompletedTask;
    }

    public override Task TearDown()
    {
        Events.Add("leave");
        return Task.CompletedTask;
    }
}
