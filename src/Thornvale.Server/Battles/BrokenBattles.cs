using Thornvale.Core.Model.State;
using Thornvale.Server.Players;

namespace Thornvale.Server.Battles;

/// <summary>Whoever comes back after the program has ended in the middle of a battle finds in his inbox what it has cost.</summary>
sealed class BrokenBattles : Renewal
{
    public override void Renew(PlayerRequest player)
    {
        if (player.Memory<PlayerBattles>().Open is not { Cost: { Amount: > 0 } cost, IsPaidBack: false } battle || player.Session.Length == 0 || player.Session == battle.Session) return;
        player.Remember<PlayerBattles>().Open!.IsPaidBack = true; // if he fights on nevertheless, he may
        Prizes.Send(player, cost, WaitingRewardType.INBOX);
    }
}
