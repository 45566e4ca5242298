using static Thornvale.Combat.Rules.ThornvaleScript;

namespace Thornvale.Combat.Rules;

/// <summary>Finds the reader of one variable path, such as target.health. The families of variables stand in files of their own.</summary>
sealed partial class VariableResolver(BattleSkillContext context, string name)
{
    /// <summary>The reader. An unsupported path gets one that fails; an unknown action result or creature count gets none.</summary>
    public Func<float>? Resolve() => name.Split('.') switch
    {
        ["invoker", .. var path] => OfCreature(() => context.Invoker, path),
        ["target", .. var path] => OfCreature(() => context.Target, path),
        ["creature", .. var path] => OfCreature(() => context.Element, path),
        ["owner", .. var path] => OfOwner(path),
        ["skill", .. var path] => Skill(path) is { } read ? OfSkill(read) : Unsupported,
        ["battle", .. var path] => Battle(path) ?? Unsupported,
        ["action_results", .. var path] => ActionResult(path),
        ["creatures", .. var path] => CreatureCount(path),
        _ => Unsupported,
    };

    float Unsupported() => context.Fail($"Unsupported variable: {name}");

    float Missing() => context.Fail($"No creature to read: {name}");

    Func<float> OfCreature(Func<CreatureBattleState?> who, string[] path)
    {
        if (Creature(path) is not { } read)
            return Unsupported;
        return () => who() is { } creature ? read(creature) : Missing();
    }

    Func<float> OfOwner(string[] path)
    {
        switch (context.Owner)
        {
            case CreatureBattleState creature:
                return OfCreature(() => creature, path);
            case TeamCommander dragon:
                return Dragon(path) is { } read ? () => read(dragon) : Unsupported;
            default:
                var type = context.Owner?.GetType().Name;
                return () => context.Fail($"Unsupported owner type: {type}. Expected: {nameof(CreatureBattleState)} or {nameof(TeamCommander)}");
        }
    }

    Func<float> OfSkill(Func<IBattleSkillData, float> read) => () => context.Skill is { } skill ? read(skill) : Unsupported();

    /// <summary>The side that a word names: two are sides of the battle, the others depend on the invoker or the target.</summary>
    Func<BattleTeam?>? Side(string word) => word switch
    {
        "heroes" => () => BattleTeam.HEROES,
        "enemies" => () => BattleTeam.ENEMIES,
        "target" => () => context.Target?.Team,
        "invoker" => () => context.Invoker?.Team,
        "opponents" => () => context.Invoker is { } invoker ? BattleSkillContext.Opposite(invoker.Team) : null,
        _ => null,
    };

    /// <summary>Whether the battle's mode is one of the names. It is known when the formula is compiled.</summary>
    Func<float> Mode(string[] names)
    {
        var mode = context.Battlefield.BattleType switch
        {
            BattleType.HEX_MAP => "hex_map",
            BattleType.TITAN => "titan",
            BattleType.DUNGEON => "dungeon",
            BattleType.PVP_DEFENSE or BattleType.PVP_OFFENSE => "pvp",
            BattleType.GUILD_WAR => "guild_war",
            _ => "",
        };
        var listed = ToNumber(names.Contains(mode));
        return () => listed;
    }

    /// <summary>The values whose names, in lower case, are listed.</summary>
    static T[] Listed<T>(string[] names) where T : struct, Enum =>
        Array.FindAll(Enum.GetValues<T>(), value => names.Contains(value.ToString().ToLowerInvariant()));
}
