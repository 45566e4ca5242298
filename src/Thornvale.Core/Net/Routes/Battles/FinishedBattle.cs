using System.ComponentModel;
using System.Globalization;

namespace Thornvale.Core.Net.Routes;

/// <summary>What every battle reports at its end, whichever route it takes.</summary>
public abstract class FinishedBattleRequest : BaseRequestMsg
{
    public string BattleId { get; set; } = "";
    public int SkillsUsed { get; set; }
    public int DragonSkillsUsed { get; set; }
    public Dictionary<TileColor, int> MatchedTiles { get; set; } = [];
    public Dictionary<CreatureFaction, int> MatchedTilesByFaction { get; set; } = [];
    public Dictionary<KilledEnemy, int> KilledEnemies { get; set; } = [];
    public List<FinishBattleMessage.CreatureFightData> CreaturesFightData { get; set; } = [];
}

/// <summary>What battles against the game's own enemies report besides, when more counts than the damage.</summary>
public abstract class FinishedAdventureRequest : FinishedBattleRequest
{
    public List<int> SurvivedHeroes { get; set; } = [];
    public BattleStatus BattleResult { get; set; }
    public int PercentOfEnemiesHealthLeft { get; set; }
    public Dictionary<int, uint> DamageReceived { get; set; } = [];
    public int TimeElapsed { get; set; }
    public int Turns { get; set; }
    public bool AutoEnabled { get; set; }
}

/// <summary>A kind of killed enemies. It is the key of a map, and travels as "(RED, BOSS, ember_wyrm)".</summary>
[TypeConverter(typeof(TextConverter))]
public readonly record struct KilledEnemy(TileColor Color, CreatureSize Size, string CreatureId)
{
    public override string ToString() => $"({Color}, {Size}, {CreatureId})";

    sealed class TextConverter : TypeConverter
    {
        public override bool CanConvertFrom(ITypeDescriptorContext? context, Type sourceType) => sourceType == typeof(string);

        public override object ConvertFrom(ITypeDescriptorContext? context, CultureInfo? culture, object value) =>
            value is string text && text.TrimStart('(').TrimEnd(')').Split(", ", 3) is [var color, var size, var creature]
            && Enum.TryParse<TileColor>(color, out var tileColor) && Enum.TryParse<CreatureSize>(size, out var creatureSize)
                ? new KilledEnemy(tileColor, creatureSize, creature)
                : throw new FormatException($"\"{value}\" names no kind of enemies.");
    }
}
