using Thornvale.Server.Pvp;
using Thornvale.Server.Quests;
using Thornvale.Server.War;

namespace Thornvale.Server.Battles;

/// <summary>
/// A fight against others that the player has left is settled as lost at once: his opponent gets his report and points, and the squad
/// of a war is free again.
/// </summary>
sealed class LeftFights(PvpFights arena, WarStore wars, WarFights war) : Tally
{
    public override void Count(PlayerRequest player)
    {
        if (player.Memory<PlayerBattles>().Left is not { Count: > 0 } left) return;
        foreach (var battle in left)
        {
            if (battle.Type == BattleType.GUILD_WAR) player.Later(what => GiveUp(what, battle));
            else arena.GiveUp(player, battle);
        }
        player.Remember<PlayerBattles>().Left = [];
    }

    void GiveUp(Consequences what, OpenBattle battle)
    {
        if (wars.Find(battle.MapId) is not { Phase: WarPhase.WAR } fought || fought.SquadIn(battle.Id) is not { } squad) return;
        war.Lose(what, fought, squad);
        wars.Save(what, fought);
    }
}
