using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>
/// Turns the short form of skills into their records. A skill is one part or a list of parts, and each part begins with what it does:
/// <c>{ "attack": 3.2, "on": "enemy" }</c>. Other members are those of the record.
/// </summary>
sealed class SkillReader(SkillsConfig skills)
{
    /// <summary>What a part can do: the type of its record and the member that takes the value.</summary>
    static readonly Dictionary<string, (SkillType Type, string Member, string? Flag)> Kinds = new()
    {
        ["attack"] = (SkillType.ATTACK, nameof(AttackSkillConfig.BaseDamageMultiplier), null),
        ["heal"] = (SkillType.HEAL, nameof(HealSkillConfig.HealFactor), null),
        ["mana"] = (SkillType.MANA, nameof(ManaSkillConfig.ManaFactor), null),
        ["effect"] = (SkillType.TIME_EFFECT, nameof(TimedEffectSkillConfig.TimeEffectId), null),
        ["revive"] = (SkillType.RESURRECT, nameof(ResurrectSkillConfig.HealthRestoredFactor), null),
        ["cleanse"] = (SkillType.REMOVE_EFFECTS, nameof(RemoveEffectSkillConfig.RemoveLimit), nameof(RemoveEffectSkillConfig.Disadvantageous)),
        ["strip"] = (SkillType.REMOVE_EFFECTS, nameof(RemoveEffectSkillConfig.RemoveLimit), nameof(RemoveEffectSkillConfig.Beneficial)),
        ["prolongGood"] = (SkillType.CHANGE_EFFECT, nameof(BaseSkillConfig.TurnsLeft), nameof(ChangeTimedEffectSkillConfig.Beneficial)),
        ["prolongBad"] = (SkillType.CHANGE_EFFECT, nameof(BaseSkillConfig.TurnsLeft), nameof(ChangeTimedEffectSkillConfig.Disadvantageous)),
        ["shareLevelOfHealth"] = (SkillType.LIFE_FILL, nameof(BaseSkillConfig.Scope), null),
        ["evenOutHealth"] = (SkillType.LIFE_BALANCE, nameof(BaseSkillConfig.Scope), null),
        ["count"] = (SkillType.CHANGE_COUNTER, nameof(ChangeCounterSkillConfig.CounterId), null),
        ["setCount"] = (SkillType.SET_COUNTER, nameof(SetCounterSkillConfig.CounterId), null),
    };

    static readonly Dictionary<string, string> Words = new()
    {
        ["on"] = nameof(BaseSkillConfig.Scope),
        ["turns"] = nameof(BaseSkillConfig.TurnsLeft),
        ["chance"] = nameof(BaseSkillConfig.SuccessChance),
        ["if"] = nameof(BaseSkillConfig.TargetCondition),
        ["from"] = nameof(AttackSkillConfig.BaseSource),
        ["pierce"] = nameof(AttackSkillConfig.ArmorPiercing),
        ["to"] = nameof(SetCounterSkillConfig.CounterValue),
    };

    static readonly Dictionary<string, SkillScope> Scopes = new()
    {
        ["self"] = SkillScope.SELF,
        ["ally"] = SkillScope.ATTACKER_TARGET,
        ["friend"] = SkillScope.ATTACKER_TARGET_EXCLUDE_SELF,
        ["friend or self"] = SkillScope.ATTACKER_TARGET_AVOID_SELF,
        ["random ally"] = SkillScope.ATTACKER_RANDOM,
        ["random friend"] = SkillScope.ATTACKER_RANDOM_EXCLUDE_SELF,
        ["random friend or self"] = SkillScope.ATTACKER_RANDOM_AVOID_SELF,
        ["allies"] = SkillScope.ATTACKER_ALL,
        ["friends"] = SkillScope.ATTACKER_ALL_EXCLUDE_SELF,
        ["other allies"] = SkillScope.ATTACKER_ALL_EXCLUDE_TARGET,
        ["allies in a chain"] = SkillScope.ATTACKER_CHAIN,
        ["enemy"] = SkillScope.DEFENDER_TARGET,
        ["random enemy"] = SkillScope.DEFENDER_RANDOM,
        ["enemies"] = SkillScope.DEFENDER_ALL,
        ["other enemies"] = SkillScope.DEFENDER_ALL_EXCLUDE_TARGET,
        ["enemies in a chain"] = SkillScope.DEFENDER_CHAIN,
    };

    /// <summary>Adds the skill under the id, its parts under ids of their own.</summary>
    public void Add(string id, JToken parts, string icon, TileColor color, CreatureRarity rarity = CreatureRarity.UNDEFINED)
    {
        if (parts is not JArray { Count: > 1 } list)
        {
            skills.Skills.Add(Create(id, (JObject)(parts is JArray single ? single[0] : parts), null, icon, color, rarity));
            return;
        }
        var elements = new List<BaseSkillConfig>();
        foreach (var part in list)
            elements.Add(Create($"{id}_part_{elements.Count + 1}", (JObject)part, elements.LastOrDefault(), icon, color, rarity));
        skills.Skills.Add(new CompositeSkillConfig
        {
            Type = SkillType.COMPOSITE,
            SkillId = id,
            IconId = icon,
            Rarity = rarity,
            Scope = elements[0].Scope,
            ElementIds = [.. elements.Select(element => element.SkillId)],
            // The fallen can be counted, too, but nobody uses a skill on them for that.
            TargetRequireAll = elements.Exists(element => element.Type is SkillType.CHANGE_COUNTER or SkillType.SET_COUNTER),
        });
        skills.Skills.AddRange(elements);
    }

    /// <summary>A part without "on" works on the same creatures as the one before it.</summary>
    static BaseSkillConfig Create(string id, JObject part, BaseSkillConfig? previous, string icon, TileColor color, CreatureRarity rarity)
    {
        var first = part.Properties().First();
        if (!Kinds.TryGetValue(first.Name, out var kind))
            throw new InvalidDataException($"Skill {id}: nothing is known of \"{first.Name}\". A part begins with one of: {string.Join(", ", Kinds.Keys)}.");
        var record = new JObject { ["Type"] = kind.Type.ToString(), ["SkillId"] = id, ["IconId"] = icon, ["Rarity"] = rarity.ToString() };
        if (previous != null)
            record["Scope"] = previous.Scope.ToString();
        if (kind.Flag != null)
            record[kind.Flag] = true;
        record[kind.Member] = kind.Member == "Scope" ? ReadScope(id, first.Value) : first.Value;
        foreach (var member in part.Properties().Skip(1))
            ReadMember(id, record, member);
        var skill = WorldFiles.Create<BaseSkillConfig>(record);
        if (skill.Scope == SkillScope.UNDEFINED)
            throw new InvalidDataException($"Skill {id} does not say on whom it works.");
        var tile = color == TileColor.UNDEFINED ? "neutral" : color.ToString().ToLowerInvariant();
        if (string.IsNullOrEmpty(skill.EffectCategory))
            skill.EffectCategory = ChooseEffect(skill, tile);
        if (string.IsNullOrEmpty(skill.CommonEffectCategory))
            skill.CommonEffectCategory = skill switch
            {
                AttackSkillConfig attack => attack.RepeatCount > 0 ? $"hit_{tile}" : "",
                _ => previous == null ? "" : skill.EffectCategory,
            };
        return skill;
    }

    static void ReadMember(string id, JObject record, JProperty member)
    {
        switch (member.Name)
        {
            case "on":
                record["Scope"] = ReadScope(id, member.Value);
                break;
            case "hits":
                record["RepeatCount"] = (int)member.Value - 1;
                break;
            case "prefer":
                if (((string)member.Value!).Split(' ') is not [var direction, var property])
                    throw new InvalidDataException($"Skill {id} should prefer something like \"lowest health\", not \"{member.Value}\".");
                record["TargetRule"] = new JObject
                {
                    ["SkillTargetProperty"] = Enum.Parse<SkillTargetProperty>(property, true).ToString(),
                    ["Direction"] = Enum.Parse<RuleDirection>(direction, true).ToString(),
                };
                break;
            default:
                record[Words.GetValueOrDefault(member.Name, member.Name)] = member.Value;
                break;
        }
    }

    static string ReadScope(string id, JToken value) => Scopes.TryGetValue((string)value!, out var scope)
        ? scope.ToString()
        : throw new InvalidDataException($"Skill {id}: nobody is \"{value}\". A skill works on one of: {string.Join(", ", Scopes.Keys)}.");

    /// <summary>Effects that look like what they do; all others just show whether they are good or bad.</summary>
    static readonly Dictionary<string, string> Looks = new()
    {
        ["burn"] = "burn", ["bomb"] = "bomb", ["poison"] = "poison", ["bleed"] = "bleed", ["open_wound"] = "bleed", ["assassin_mark"] = "bleed",
        ["freeze"] = "freeze", ["decrease_speed"] = "freeze", ["stun"] = "stun", ["sleep"] = "sleep", ["silence"] = "silence", ["curse"] = "curse",
        ["taunt"] = "taunt", ["provoke"] = "taunt", ["increase_speed"] = "haste", ["extra_move"] = "haste",
        ["regeneration"] = "heal", ["mana_flow"] = "mana", ["mana_drain"] = "mana_burn", ["mana_leech"] = "mana_burn",
        ["shield"] = "shield", ["great_shield"] = "shield", ["spell_shield"] = "shield", ["reflect"] = "shield", ["thorns"] = "shield",
        ["share_damage"] = "shield", ["immunity"] = "shield", ["unkillable"] = "shield", ["indestructible"] = "shield",
        ["hardened"] = "shield", ["warded"] = "shield", ["increase_defense"] = "shield",
    };

    /// <summary>What the screen shows on the targets.</summary>
    static string ChooseEffect(BaseSkillConfig skill, string tile) => skill switch
    {
        AttackSkillConfig { Scope: SkillScope.DEFENDER_TARGET or SkillScope.DEFENDER_RANDOM } => $"slash_{tile}",
        AttackSkillConfig { Scope: SkillScope.DEFENDER_CHAIN } => $"chain_{tile}",
        AttackSkillConfig => $"burst_{tile}",
        HealSkillConfig => "heal",
        ResurrectSkillConfig => "revive",
        LifeFillSkillConfig or LifeBalanceSkillConfig => "balance",
        ManaSkillConfig mana => mana.ManaFactor > 0 ? "mana" : "mana_burn",
        RemoveEffectSkillConfig remove => remove.Beneficial ? "strip" : "cleanse",
        ChangeTimedEffectSkillConfig => "time",
        TimedEffectSkillConfig { TimeEffectId: var effect } when Looks.TryGetValue(effect, out var look) => look,
        _ => skill.Scope < SkillScope.DEFENDER_TARGET ? "buff" : "debuff",
    };
}
