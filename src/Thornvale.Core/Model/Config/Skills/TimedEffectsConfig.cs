/*
 * Holds the timed effect records and finds one by TimedEffectId through an index over the list.
 */
namespace Thornvale.Core.Model.Config;

public class TimedEffectsConfig : ConfigTables
{
    readonly TableIndex<string, TimedEffectConfig> _byId = new(effect => effect.TimedEffectId);

    public List<TimedEffectConfig> TimedEffects { get; set; } = [];

    public TimedEffectConfig? GetTimedEffectConfig(string? timedEffectConfigId) => _byId.Find(TimedEffects, timedEffectConfigId);
}
