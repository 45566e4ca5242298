namespace Thornvale.Client.Services.GuildWar;

/// <summary>Chests of the guild differ by how the war has ended.</summary>
public enum ChestType
{
    UNDEFINED,
    WIN,
    LOSS,
}
