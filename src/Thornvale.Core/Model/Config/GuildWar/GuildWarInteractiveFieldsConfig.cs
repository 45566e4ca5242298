namespace Thornvale.Core.Model.Config;

/// <summary>The fields that guilds fight for, by id.</summary>
public class GuildWarInteractiveFieldsConfig : Dictionary<string, InteractiveFieldConfig>;

public class InteractiveFieldConfig
{
    /// <summary>How many squads the field holds.</summary>
    public int Limit { get; set; }
    public CreatureRarity MaxRarity { get; set; }
    public int PointsForClaim { get; set; }
    public int BonusPointsForFirstCapture { get; set; }

    /// <summary>What a guild gains by taking the field as it stands now. Whoever takes it from its owners first gains more.</summary>
    public int GetPointsForCapture(GuildWarFieldState field, string guildId) =>
        PointsForClaim + (field.WasCaptured || field.GuildBaseOwner == guildId ? 0 : BonusPointsForFirstCapture);

    public string BattlefieldName { get; set; } = "";

    /// <summary>The text key of the name.</summary>
    public string FieldName { get; set; } = "";

    /// <summary>The field's place in lists of the player's own side and of the opponent's.</summary>
    public int DisplayIndexOwn { get; set; }
    public int DisplayIndexOpposite { get; set; }
}
