using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>The squads that could still go to a field.</summary>
public sealed class GuildWarFieldSelectTeamPanel(GuildWarService war, GuildWarFieldsService fields, WarSquads squads, GuildWarsFeature feature, SquadOrder order,
    ApplicationNavigation navigation, WebContent help)
    : FieldSquadsPanel(war, fields, feature, order, help)
{
    public override GuildWarsFeaturePanel Panel => GuildWarsFeaturePanel.SELECT_FIELD_TEAMS;
    public override string TitleIds => "guild_war.select_team.title";
    /// <summary>Before the war new squads can be made.</summary>
    public override string EmptyIds => War.CurrentPhase == WarPhase.WAR ? "guild_war.field_panel.auto_add.requirements.toast" : "guild_war.select_team.empty";
    public override ButtonConfig? ActionConfig => Items.Count == 0 && War.CurrentPhase != WarPhase.WAR ? ButtonConfigHelper.Default("guild_war.go_to_castle") : null;

    protected override IEnumerable<WarSquadItem> Read() => Order!.Apply(squads.Read(War.GetTeamIdsForGuild(GuildSource.PLAYER))
            .Where(squad => !squad.IsPlaced && squad.Rarity <= Fields.GetMaxFieldRarity(Field) && War.IsMemberParticipating(squad.Team.OwnerId)))
        .Select(squad => new WarSquadItem(squad.Id, squad, new WarSquadButton(ButtonConfigHelper.Default("guild_war.select_team.place"), () => Place(squad))));

    Task<Result> Place(WarSquad squad)
    {
        squads.ReportOnField(GuildWarEvents.FieldTeamAction.ADD, squad, Field);
        return navigation.GoBackAfter(() => War.PlaceTeamOnField(squad.Id, Field));
    }

    public override async Task<Result> Act()
    {
        await Feature.Open(GuildWarsFeaturePanel.CASTLE);
        return Result.Ok;
    }
}
