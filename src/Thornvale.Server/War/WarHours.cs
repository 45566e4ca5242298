using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using Thornvale.Server.Guilds;
using Thornvale.Server.Players;

namespace Thornvale.Server.War;

/// <summary>Has the wars go on while nobody asks for anything, and everybody see it at once.</summary>
sealed class WarHours(Transactions transactions, WarBook wars, GuildMembers members, ILogger<WarHours> log) : BackgroundService
{
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(1);

    protected override async Task ExecuteAsync(CancellationToken stoppingToken)
    {
        using var timer = new PeriodicTimer(Pause);
        try
        {
            while (await timer.WaitForNextTickAsync(stoppingToken))
            {
                foreach (var guild in members.Guilds)
                {
                    stoppingToken.ThrowIfCancellationRequested();
                    try { await transactions.Share(what => wars.Renew(what, guild)); }
                    catch (Exception e) when (e is not OperationCanceledException) { log.LogError(e, "The war of guild {Guild} stands still until the next try", guild); }
                }
            }
        }
        catch (OperationCanceledException) { }
    }
}
