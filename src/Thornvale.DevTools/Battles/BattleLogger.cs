using System.Text;
using Thornvale.Combat.Engine;

namespace Thornvale.DevTools;

/// <summary>Tells a battle in words: an entry for each action, with all that it changed. Whatever changed nothing is left out.</summary>
public sealed class BattleLogger(LocalizationManager texts, ILog log)
{
    const string HeroColour = "#0080ff", EnemyColour = "#ff0000";
    readonly List<string> _logs = [];
    readonly StringBuilder _entry = new();

    public IReadOnlyList<string> Logs => _logs;

    public void LogAction(IBattleFieldAction action)
    {
        if (Write(action))
        {
            _logs.Add(_entry.ToString());
            log.Info(_logs[^1]);
        }
        _entry.Clear();
    }

    /// <returns>Whether there is anything to tell.</returns>
    bool Write(IBattleFieldAction action)
    {
        switch (action)
        {
            case BattleStarted:
                _entry.Append("[BATTLE START]\n");
                return true;
            case StartTurnAction turn:
                _entry.Append($"\n[{Coloured(turn.Attacker.Team, "START TURN")} #{turn.TurnCounter}] Attacker: {Name(turn.Attacker)}\n");
                return true;
            case BoardAction board: return WriteIfChanged("BOARD ACTION", board.Changes);
            case CreatureStatsChangeAction stats: return WriteIfChanged("STATS CHANGE ACTION", stats.Changes);
            case NewWaveAction wave: return WriteIfChanged("NEW WAVE ACTION", wave.Changes);
            case DebugRefreshAction refresh: return WriteIfChanged("<color=#00ff00>DEBUG REFRESH ACTION</color>", refresh.Changes);
            case BoardAttackBattlefieldAction attack:
                _entry.Append($"[{Coloured(attack.Attacker.Team, "BOARD ATTACK")}] {Name(attack.Attacker)} is attacking: {Name(attack.Target)}\n");
                foreach (var strike in attack.Strikes) Line(1, $"#{strike.Index}. COLOR {strike.Color}, DMG: {strike.Damage}, POWER: {strike.PowerAttack}");
                Line(1, "CHANGES:");
                WriteChanges(attack.Changes);
                return true;
            case SkillAction skill:
                _entry.Append($"[{Coloured(skill.Source.Team, "SKILL ACTION")}] {Cast(skill)}\n");
                WriteChanges(skill.Changes);
                return true;
            default: return false;
        }
    }

    string Cast(SkillAction skill) => skill.Source switch
    {
        CreatureBattleState creature => $"{Name(creature)} is casting: {skill.Skill?.Config.SkillId}",
        TeamCommander dragon => $"Dragon {dragon.DragonData.DragonConfigId} is casting: {skill.Skill?.Config.SkillId}",
        Booster booster => $"Booster {booster.BoosterId} is activated",
        _ => "",
    };

    bool WriteIfChanged(string title, BattleActionChanges changes)
    {
        _entry.Append($"[{title}]\n");
        var before = _entry.Length;
        WriteChanges(changes);
        return _entry.Length > before;
    }

    void WriteChanges(BattleActionChanges changes)
    {
        foreach (var change in changes.HealthChanges)
        {
            Line(1, $"HEALTH_CHANGE [{change.Order}] {Name(change.Creature)} from ({change.SourceId})");
            Line(2, $"TYPE: {change.ChangeType}");
            Line(2, change.ChangeValue == change.RawChangeValue ? $"CHANGE: {change.ChangeValue}" : $"CHANGE: {change.ChangeValue} (RAW: {change.RawChangeValue})");
            if (change.Critical) Line(2, "CRITICAL");
        }
        foreach (var change in changes.ShieldChanges)
            WriteChange($"SHIELD_CHANGE [{change.Order}] {Name(change.Creature)} from ({change.SourceId})", change.ChangeType, change.ChangeValue);
        foreach (var change in changes.ManaChanges)
            WriteChange($"MANA_CHANGE [{change.Order}] {Name(change.Creature)} from ({change.SourceId})", change.ChangeType, change.ChangeValue);
        foreach (var change in changes.DragonManaChanges) WriteChange($"MANA_CHANGE Dragon: {change.Dragon.Team}", change.ChangeType, change.ChangeValue);
        foreach (var change in changes.TimedEffectChanges)
            Line(1, $"TIMED_EFFECT [{change.Order}]: {change.TimedEffect.Config.TimedEffectId} on {Name(change.Creature)} change {change.ChangeType}");
        foreach (var change in changes.StatusChanges)
        {
            if (change.Died) Line(1, $"(>^.^)> {Name(change.Creature)}: died");
            if (change.Resurrected) Line(2, $"(>^.^)> {Name(change.Creature)} is resurrected");
            if (change.Overkilled) Line(2, $"(>^.^)> {Name(change.Creature)} is overkilled");
            if (change.LifeConsumed) Line(2, $"(>^.^)> {Name(change.Creature)} consumed life bar");
        }
    }

    void WriteChange(string what, Enum cause, int value)
    {
        Line(1, what);
        Line(2, $"TYPE: {cause}");
        Line(2, $"CHANGE: {value}");
    }

    void Line(int indent, string text) => _entry.Append(' ', 4 * indent).Append(Text.Escape(text)).Append('\n');

    static string Coloured(BattleTeam team, string words) => $"<color={(team == BattleTeam.HEROES ? HeroColour : EnemyColour)}>{words}</color>";

    string Name(CreatureBattleState creature) => $"{texts.GetText(LocalizationHelper.CreatureName(creature.Creature.CreatureConfigId))} ({creature.Id})";
}
