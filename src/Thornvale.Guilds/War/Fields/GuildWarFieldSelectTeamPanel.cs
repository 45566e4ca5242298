using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Guilds.War;

/// <summary>The squads that could still go to a field.</summary>
public sealed class GuildWarFieldSelectTeamPanel(GuildWarService war, GuildWarFieldsService fields, WarSquads squads, GuildWarsFeature feature, SquadOrder order,
    ApplicationNavigation navigation, WebContent help)
    : SquadListPanel(war, order, help)
{
    FieldIdType _field;

    public override GuildWarsFeaturePanel Panel => GuildWarsFeaturePanel.SELECT_FIELD_TEAMS;
    public override string TitleIds => "guild_war.select_team.title";
    public override string EmptyIds => "guild_war.select_team.empty";
    public override (int Count, int Most) Count => (War.GetTeamIdsForField(_field).Count, fields.GetMaxFieldTeams(_field));
    public override FieldIdType Field => _field;
    public override ButtonConfig? ActionConfig => Items.Count == 0 && War.CurrentPhase != WarPhase.WAR ? ButtonConfigHelper.Default("guild_war.go_to_castle") : null;
    public override long EditableUntil => fields.GetFieldState(_field)?.GracePeriodTimestamp ?? 0;
    protected override WebViewHelpContent HelpPage => fields.GetWebContentForField(_field);

    public override void Setup(object? parameters)
    {
        if (parameters is FieldIdType field) _field = field;
    }

    protected override Task? Leave() => feature.LeaveField(Panel, _field);

    protected override IEnumerable<WarSquadItem> Read() => Order!.Apply(squads.Read(War.GetTeamIdsForGuild(GuildSource.PLAYER))
            .Where(squad => !squad.IsPlaced && squad.Rarity <= fields.GetMaxFieldRarity(_field) && War.IsMemberParticipating(squad.Team.OwnerId)))
        .Select(squad => new WarSquadItem(squad.Id, squad, new WarSquadButton(ButtonConfigHelper.Default("guild_war.select_team.place"), () => Place(squad))));

    Task<Result> Place(WarSquad squad)
    {
        squads.ReportOnField(GuildWarEvents.FieldTeamAction.ADD, squad, _field);
        return navigation.GoBackAfter(() => War.PlaceTeamOnField(squad.Id, _field));
    }

    public override async Task<Result> Act()
    {
        await feature.Open(GuildWarsFeaturePanel.CASTLE);
        return Result.Ok;
    }
}
