namespace Thornvale.Server.Pvp;

/// <summary>Somebody has fought a player's defence.</summary>
[StoredAs("Attack")]
sealed record Attack(string BattleId, int AttackerId, bool IsWon, long Time);

sealed class AttackArrives(PvpDefence defence) : Deed<Attack>
{
    protected override void Reach(PlayerRequest receiver, Attack what)
    {
        defence.Suffer(receiver, what);
        receiver.Tell<RefreshParticipantCycleMessage>(receiver.PlayerId); // he sees it at once
    }
}
