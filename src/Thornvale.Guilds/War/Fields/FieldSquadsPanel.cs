using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>A list of squads that are on a field, or could go there.</summary>
public abstract class FieldSquadsPanel(GuildWarService war, GuildWarFieldsService fields, GuildWarsFeature feature, SquadOrder? order, WebContent help)
    : SquadListPanel(war, order, help)
{
    public FieldIdType Field { get; private set; }
    /// <summary>A key.</summary>
    public abstract string TitleIds { get; }
    /// <summary>More about it, in the player's language.</summary>
    public virtual string Status => "";
    /// <summary>Until then squads can be placed, while the war goes on.</summary>
    public long EditableUntil => fields.GetFieldState(Field)?.GracePeriodTimestamp ?? 0;
    public override (int Count, int Most) Count => (War.GetTeamIdsForField(Field).Count, fields.GetMaxFieldTeams(Field));

    protected GuildWarFieldsService Fields => fields;
    protected GuildWarsFeature Feature => feature;
    protected override WebViewHelpContent HelpPage => fields.GetWebContentForField(Field);

    public override void Setup(object? parameters)
    {
        if (parameters is FieldIdType field) Field = field;
    }

    protected override Task? Leave() => feature.LeaveField(Panel, Field);
}
