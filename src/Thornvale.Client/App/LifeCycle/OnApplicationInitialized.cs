namespace Thornvale.Client.App;

/// <summary>The first start has ended, well or not.</summary>
public sealed record OnApplicationInitialized(ApplicationLifeCycle.ResultType Result);
