namespace Thornvale.Core.Model.Battle;

public static class BattlefieldTeamDataExtensions
{
    const int NoCreature = -1;

    public static int GetLeaderId(this WaveData wave) =>
        wave.HasLeaderSlot() ? wave.Heroes[wave.LeaderSlot]?.Id ?? NoCreature : NoCreature;

    public static IEnumerable<Creature> GetAllCreatures(this BattlefieldTeamData team) =>
        team.Waves.SelectMany(wave => wave.Heroes).OfType<Creature>();

    /// <summary>The id in every slot of every wave, -1 for an empty slot.</summary>
    public static IEnumerable<int> GetHeroesIds(this BattlefieldTeamData team) =>
        team.Waves.SelectMany(wave => wave.Heroes).Select(hero => hero?.Id ?? NoCreature);

    public static IEnumerable<int> GetNonEmptyHeroesIds(this BattlefieldTeamData team) =>
        team.GetAllCreatures().Select(hero => hero.Id);

    public static int GetFirstLeaderId(this BattlefieldTeamData team) =>
        team.Waves.Length > 0 ? team.Waves[0].GetLeaderId() : NoCreature;

    /// <summary>The first wave with a valid leader slot decides, even when that slot is empty (null). Without such a wave the text is empty.</summary>
    public static string? GetFirstLeaderConfigId(this BattlefieldTeamData team)
    {
        var wave = Array.Find(team.Waves, HasLeaderSlot);
        return wave == null ? "" : wave.Heroes[wave.LeaderSlot]?.CreatureConfigId;
    }

    static bool HasLeaderSlot(this WaveData wave) => wave.LeaderSlot >= 0 && wave.LeaderSlot < wave.Heroes.Length;
}
