using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>Has the wars go on while nobody asks for anything, and everybody see it at once.</summary>
sealed class WarHours(Transactions transactions, WarRenewal wars, GuildMembers members, TimeProvider time, ILogger<WarHours> log) : BackgroundService
{
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(1);

    protected override async Task ExecuteAsync(CancellationToken stoppingToken)
    {
        var told = new HashSet<string>();
        try
        {
            while (true)
            {
                await Task.Delay(Pause, time, stoppingToken);
                foreach (var guild in members.Guilds) await Renew($"guild {guild}", what => wars.Renew(what, guild));
                await Renew("guilds that are gone", wars.RenewDeserted);
            }
        }
        catch (OperationCanceledException) { }

        async Task Renew(string whose, Action<Consequences> renew)
        {
            stoppingToken.ThrowIfCancellationRequested();
            try { await transactions.Share(renew); }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                if (told.Add($"{whose}: {e.Message}")) log.LogError(e, "The war of {Whose} stands still, and is tried again each second", whose);
            }
        }
    }
}
