/*
 * Defines the call that fills a field with teams before the war, given the field and a rarity.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarAutofillFieldBeforeWarMessage : GuildWithResponseMessage<GuildWarAutofillFieldBeforeWarMessage.Request, GuildWarAutofillFieldBeforeWarMessage.Response>
{
    public override string Name => "guild_war/AutofillFieldBeforeWar";

    public class Request : BaseRequestMsg
    {
        public string FieldId { get; set; } = "";
        public CreatureRarity Rarity { get; set; }
    }

    public class Response
    {
        /// <summary>
        /// Ids only; an empty list means no team is reported as placed.
        /// </summary>
        public List<string> AutofilledTeamIds { get; set; } = [];
    }
}
