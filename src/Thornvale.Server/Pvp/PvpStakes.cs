namespace Thornvale.Server.Pvp;

/// <summary>What a fight is worth: the stake is split by how likely either side wins.</summary>
public static class PvpStakes
{
    /// <summary>Whoever stands so much higher wins ten times as often as he loses.</summary>
    const double TenTimes = 400;

    public static int Gain(Economy.ArenaRules rules, int mine, int theirs)
    {
        var chance = 1 / (1 + Math.Pow(10, (theirs - mine) / TenTimes));
        return Math.Clamp((int)Math.Round(rules.Stake * (1 - chance)), rules.Gain.Least, rules.Gain.Most);
    }

    public static int Loss(Economy.ArenaRules rules, int gain) => (int)Math.Round((rules.Stake - gain) * rules.LossTimes);

    public static int StreakPoints(IReadOnlyList<float> bonuses, int streak, int gain) =>
        bonuses.Count == 0 ? 0 : (int)Math.Round(gain * bonuses[Math.Clamp(streak, 0, bonuses.Count - 1)]);
}
