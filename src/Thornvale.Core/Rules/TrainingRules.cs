namespace Thornvale.Core.Rules;

/// <summary>What heroes learn while they train.</summary>
public static class TrainingRules
{
    const float SecondsPerHour = 3600;

    /// <summary>The experience of an hour.</summary>
    /// <param name="faster">The player has what makes training faster.</param>
    public static float GetHourlyGain(this ArenaSlotsConfig config, int slotLevel, int ascension, bool faster)
    {
        var gain = config.SlotsLevelConfig.Find(slot => slot.SlotLevel == slotLevel)?.ExperienceGain.Find(gain => gain.Ascension == ascension)?.Gain ?? 0;
        return faster ? gain * config.PrimeBonusMultiplier : gain;
    }

    public static int GetExperience(float hourlyGain, long seconds) => (int)(hourlyGain / SecondsPerHour * Math.Max(0, seconds));

    /// <summary>How long somebody needs for so much experience.</summary>
    public static long GetSeconds(float hourlyGain, int experience) =>
        hourlyGain <= 0 ? long.MaxValue / 2 : (long)MathF.Ceiling(Math.Max(0, experience) / hourlyGain * SecondsPerHour);
}
