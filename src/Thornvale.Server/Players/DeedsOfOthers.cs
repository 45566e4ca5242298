using Microsoft.Extensions.Logging;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>What others have done to a player reaches him.</summary>
sealed class DeedsOfOthers(WaitingDeeds waiting, IEnumerable<Deed> deeds, ILogger<DeedsOfOthers> log) : Renewal
{
    readonly Dictionary<string, Deed> _deeds = deeds.ToDictionary(deed => deed.Name);

    public override void Renew(PlayerRequest player)
    {
        if (waiting.NewestFor(player.PlayerId) <= player.Memory<Reached>().Newest) return;
        foreach (var (id, name, json) in waiting.For(player.PlayerId))
        {
            player.Remember<Reached>().Newest = id;
            if (!_deeds.TryGetValue(name, out var deed))
            {
                log.LogError("Deed {Id} stays where it is: this server does not know \"{Name}\"", id, name);
                continue;
            }
            deed.Reach(player, json);
            player.Also(connection => connection.Run("DELETE FROM deed WHERE id = @0", id));
        }
    }

    [StoredAs("Reached")]
    sealed class Reached
    {
        public long Newest { get; set; }
    }
}
