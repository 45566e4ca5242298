using Thornvale.Core.Rules.Guilds;

namespace Thornvale.Server.Guilds;

/// <summary>With each new titan come new keys, and the heroes are rested.</summary>
sealed class TitanDay(GameWorld world, GameClock clock) : Renewal
{
    const string Key = "titan_key";

    public override void Renew(PlayerRequest player)
    {
        if (clock.IsAhead(player.Memory<TitanMemory>().Until)) return;
        (player.Remember<TitanMemory>().Until, player.Remember<TitanMemory>().Guild) = (clock.Tomorrow, "");
        if (player.State.GameProperties.LastTitanGuild != "") player.Change(s => s.GameProperties).SetString(TitanMemory.LastTitanGuild, "");
        foreach (var hero in player.State.HeroCollection.AllItems.Where(TitanExhaustion.IsExhausted)) Rest(player, hero.Id);
        var missing = world.Config.TitansConfig.KeysForTitan - player.State.GameItems.GetAmount(Key);
        if (missing > 0) player.Change(s => s.GameItems).Add(Key, missing);
        if (player.State.ClanId != "") player.NotifyOnce(NotificationType.NEW_TITAN);
    }

    public static void Rest(PlayerRequest player, int hero)
    {
        var rested = player.ChangeItem(s => s.HeroCollection, hero);
        rested.LockedBy = [.. rested.LockedBy.Where(feature => feature != CapturingFeature.TITAN_EXHAUSTED)];
    }
}

/// <summary>What the server remembers of a player and his titans.</summary>
[StoredAs("TitanMemory")]
sealed class TitanMemory
{
    /// <summary>His client keeps this mark, too, but it could write there what it likes.</summary>
    public const string LastTitanGuild = "lastTitanGuild";

    /// <summary>No guild has this id.</summary>
    public const string GoneGuild = "gone";

    public long Until { get; set; }

    /// <summary>The guild whose titan he has fought today. He can't fight another one's.</summary>
    public string Guild { get; set; } = "";

    /// <summary>Until the next titans come he fights for nobody else.</summary>
    public static void Note(PlayerRequest player, string guild)
    {
        player.Remember<TitanMemory>().Guild = guild;
        player.Change(s => s.GameProperties).SetString(LastTitanGuild, guild);
    }
}
