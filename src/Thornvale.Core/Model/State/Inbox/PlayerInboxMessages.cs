namespace Thornvale.Core.Model.State;

[JsonConverter(typeof(PlayerInboxMessagesConverter))]
public class PlayerInboxMessages
{
    public List<DeveloperMessage> Messages { get; set; } = [];
}

sealed class PlayerInboxMessagesConverter : PartConverter<PlayerInboxMessages, PlayerInboxMessagesConverter.Json>
{
    public sealed class Json
    {
        public List<DeveloperMessage>? Messages { get; set; }
    }

    protected override void Fill(PlayerInboxMessages part, Json json) => part.Messages = json.Messages ?? [];
    protected override Json ToJson(PlayerInboxMessages part) => new() { Messages = part.Messages };
}
