namespace Thornvale.Core.Model.Battle;

public static class BattlefieldTeamDataExtensions
{
    /// <summary>Heroes have positive ids, and enemies negative ones.</summary>
    const int NoCreature = 0;

    public static int GetLeaderId(this WaveData wave) =>
        wave.HasLeaderSlot() ? wave.Heroes[wave.LeaderSlot]?.Id ?? NoCreature : NoCreature;

    public static IEnumerable<Creature> GetAllCreatures(this BattlefieldTeamData team) =>
        team.Waves.SelectMany(wave => wave.Heroes).OfType<Creature>();

    public static int GetFirstLeaderId(this BattlefieldTeamData team) =>
        team.Waves.Length > 0 ? team.Waves[0].GetLeaderId() : NoCreature;

    static bool HasLeaderSlot(this WaveData wave) => wave.LeaderSlot >= 0 && wave.LeaderSlot < wave.Heroes.Length;
}
