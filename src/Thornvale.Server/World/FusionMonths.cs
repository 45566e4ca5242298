using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Thornvale.Server.World;

/// <summary>Some fusions rest in every other month, and the world tells players only their next days. When these are over, it is read anew.</summary>
sealed class FusionMonths(GameServer server, ServerOptions options, GameWorld world, ILogger<FusionMonths> log) : BackgroundService
{
    static readonly TimeSpan Pause = TimeSpan.FromMinutes(1);

    protected override async Task ExecuteAsync(CancellationToken stoppingToken)
    {
        using var timer = new PeriodicTimer(Pause);
        try
        {
            while (await timer.WaitForNextTickAsync(stoppingToken))
                try
                {
                    var now = server.Now;
                    if (options.ReadWorld != null && world.Config.RecipesConfig.Recipes.Exists(fusion => fusion.IsOver(now.ToUnixTimeSeconds())))
                        await server.Reload(options.ReadWorld(now));
                }
                catch (Exception e) { log.LogError(e, "The fusions of the new month have to wait"); }
        }
        catch (OperationCanceledException) { }
    }
}
