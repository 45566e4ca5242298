namespace Thornvale.Client.Contracts.Chat;

public enum ChatChannelType { DEFAULT = -1, GUILD, GLOBAL, GUILD_WAR, GUILD_WAR_ALLIES, ANNOUNCEMENT }

public sealed record ChatParameters
{
    public ChatChannelType ChannelType { get; set; }
    public string Language { get; set; } = "";
    public int Channel { get; set; }
}
