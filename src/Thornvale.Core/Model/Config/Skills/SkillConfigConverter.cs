using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Thornvale.Core.Model.Config;

/// <summary>Reads each skill into the class that its type names.</summary>
sealed class SkillConfigConverter : JsonConverter
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => typeof(BaseSkillConfig).IsAssignableFrom(objectType);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;
        var json = JObject.Load(reader);
        var type = json["Type"] ?? throw new JsonSerializationException("A skill has no type.");
        var skill = Create(Enum.TryParse<SkillType>(type.ToString(), out var value) ? value : SkillType.UNDEFINED);
        using var content = json.CreateReader();
        serializer.Populate(content, skill);
        return skill;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotImplementedException();

    static BaseSkillConfig Create(SkillType type) => type switch
    {
        SkillType.ATTACK => new AttackSkillConfig(),
        SkillType.COMPOSITE => new CompositeSkillConfig(),
        SkillType.HEAL => new HealSkillConfig(),
        SkillType.REMOVE_EFFECTS => new RemoveEffectSkillConfig(),
        SkillType.MANA => new ManaSkillConfig(),
        SkillType.TIME_EFFECT => new TimedEffectSkillConfig(),
        SkillType.RESURRECT => new ResurrectSkillConfig(),
        SkillType.CHANGE_EFFECT => new ChangeTimedEffectSkillConfig(),
        SkillType.LIFE_FILL => new LifeFillSkillConfig(),
        SkillType.LIFE_BALANCE => new LifeBalanceSkillConfig(),
        SkillType.CHANGE_COUNTER => new ChangeCounterSkillConfig(),
        SkillType.SET_COUNTER => new SetCounterSkillConfig(),
        _ => new BaseSkillConfig(),
    };
}
