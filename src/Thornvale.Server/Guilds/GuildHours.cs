using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Thornvale.Server.Guilds;

/// <summary>Time passes in the guilds also while nobody asks for anything. When the server has slept, this makes up for it first.</summary>
sealed class GuildHours(Transactions transactions, GuildBook guilds, GuildMembers members, ILogger<GuildHours> log) : BackgroundService
{
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(10);

    protected override async Task ExecuteAsync(CancellationToken stoppingToken)
    {
        await Task.Yield(); // players can come meanwhile
        using var timer = new PeriodicTimer(Pause);
        try
        {
            do
            {
                // One after the other, so that nobody waits for all of them.
                foreach (var guild in members.Guilds.Union(members.Asked))
                {
                    stoppingToken.ThrowIfCancellationRequested();
                    try { await transactions.Share(what => guilds.Renew(what, guild)); }
                    catch (Exception e) when (e is not OperationCanceledException) { log.LogError(e, "Guild {Guild} stands still until the next try", guild); }
                }
            }
            while (await timer.WaitForNextTickAsync(stoppingToken));
        }
        catch (OperationCanceledException) { }
    }
}
