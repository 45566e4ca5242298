namespace Thornvale.Core.Model.Config;

public class ChatConfig : ConfigTables
{
    /// <summary>The codes of the languages that have a channel.</summary>
    public List<string> Languages { get; set; } = [];

    /// <summary>How many numbered channels there are.</summary>
    public int Channels { get; set; }
    public int AnnouncementCooldownInSeconds { get; set; }
    public int GuildWarChatAvailabilityPeriodAfterWarEnd { get; set; }

    public bool ValidChannel(int channel) => channel >= 1 && channel <= Channels;

    public bool ValidChannel(string language) => Languages.Contains(language);

    public override void Clear()
    {
        base.Clear();
        Channels = 0;
    }
}
