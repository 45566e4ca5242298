namespace Thornvale.Core.Model.Config;

/// <summary>An enemy or hero as lists show it. A display value of 0 means that the real one is shown.</summary>
public class CreatureDescription
{
    public CreatureRarity Rarity { get; set; }
    public string AppearanceId { get; set; } = "";

    [JsonProperty("CreatureId")] public string CreatureConfigId { get; set; } = "";
    public TileColor Color { get; set; }
    public int Ascension { get; set; }
    public int Level { get; set; }
    public CreatureSize Size { get; set; }
    public int Id { get; set; }
    public int Awakening { get; set; }
    public int DisplayLevel { get; set; }
    public int DisplayAscension { get; set; }
    public int DisplayAwakening { get; set; }
    public int BloodStars { get; set; }
    public int DisplayBloodStars { get; set; }

    /// <summary>Some replies name the id so.</summary>
    [JsonProperty]
    int HeroId { set => Id = value; }

    public int GetLevelToDisplay() => DisplayLevel != 0 ? DisplayLevel : Level;
}

/// <summary>An enemy together with the battle that it belongs to.</summary>
public class EnemyItemData : CreatureDescription
{
    public EnemyItemData(CreatureDescription creatureDescription, BattleKey battleKey)
    {
        BattleId = battleKey.Id;
        Difficulty = battleKey.Difficulty;
        CreatureConfigId = creatureDescription.CreatureConfigId;
        Rarity = creatureDescription.Rarity;
        AppearanceId = creatureDescription.AppearanceId;
        Color = creatureDescription.Color;
        Ascension = creatureDescription.Ascension;
        Level = creatureDescription.Level;
        Size = creatureDescription.Size;
        DisplayLevel = creatureDescription.DisplayLevel;
        DisplayAscension = creatureDescription.DisplayAscension;
        DisplayAwakening = creatureDescription.DisplayAwakening;
        DisplayBloodStars = creatureDescription.DisplayBloodStars;
    }

    public string BattleId { get; set; }
    public Difficulty Difficulty { get; set; }
}
