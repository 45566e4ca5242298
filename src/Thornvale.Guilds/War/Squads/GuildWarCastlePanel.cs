using Thornvale.Client.Services.GuildWar;
using static Thornvale.Guilds.War.GuildWarsFeaturePanel;

namespace Thornvale.Guilds.War;

/// <summary>All squads of the guild. From here the player makes his own.</summary>
public sealed class GuildWarCastlePanel(GuildWarService war, GuildWarCastleService castle, WarSquads squads, GuildWarsFeature feature,
    SquadOrder order, WindowStack windowStack, ToastManager2 toasts, LocalizationManager texts, WebContent help)
    : SquadListPanel(war, order, help)
{
    public override GuildWarsFeaturePanel Panel => CASTLE;
    public override string EmptyIds => "guild_war.castle.empty";
    public override (int Count, int Most) Count => (War.GetTeamsCount(), War.GetMaxGuildSquads());
    public override ButtonConfig? ActionConfig => !castle.CanAddTeam() || War.GetNextFreeIndex(War.CurrentUserId) < 0 ? null : new()
    {
        Words = texts.GetText("guild_war.castle.add_squad", War.GetTeamsForUser(War.CurrentUserId).Count, War.GetMaxPlayerSquads()),
        Appearance = ButtonConfig.AppearanceType.PURCHASE,
    };

    protected override IEnumerable<WarSquadItem> Read()
    {
        var shown = Order!.Apply(squads.Read(War.GetTeamIdsForGuild(GuildSource.PLAYER))).ToArray();
        return shown.Select(squad => new WarSquadItem(squad.Id, squad, [.. Buttons(squad)])
        {
            Heading = Order.IsByOwner && squad is { Number: 1, IsMine: false }
                ? squads.DescribeCount(squad.Owner, shown.Count(other => other.Team.OwnerId == squad.Team.OwnerId)) : "",
            NoteIds = squad.IsPlaced ? ""
                : War.CurrentPhase == WarPhase.WAR && squad.Team.FieldId.Length > 0 ? "guild_war.castle.lost_fight" : "guild_war.castle.unplaced",
        });
    }

    IEnumerable<WarSquadButton> Buttons(WarSquad squad)
    {
        if (squad.IsPlaced) yield return new(ButtonConfigHelper.EmptyCancel("guild_war.castle.to_field"), () => feature.OpenField(squad.Field));
        if (castle.CanEditTeam(squad.Id)) yield return new(ButtonConfigHelper.Default("guild_war.castle.edit"), () => feature.Open(ADD_TEAM, squad.Team.Index));
        else if (castle.CanDeleteTeam(squad.Id) && squad.Team.OwnerId > 0) // computed members would not make another one
            yield return new(ButtonConfigHelper.EmptyCancel("guild_war.castle.delete"), () => Remove(squad));
        if (squads.CanTest(squad))
            yield return new(new() { Label = "pvp.test_team.test_button", Appearance = ButtonConfig.AppearanceType.ALTERNATIVE }, () => Try(squad));
    }

    Task Try(WarSquad squad)
    {
        squads.Test(squad);
        return Task.CompletedTask;
    }

    public override async Task<Result> Act()
    {
        await feature.Open(ADD_TEAM, War.GetNextFreeIndex(War.CurrentUserId));
        return Result.Ok;
    }

    public async Task<Result> Remove(WarSquad squad)
    {
        var question = new RemoveTeamWindow(windowStack, squad)
        {
            Title = "guild_war.castle.delete_team_window.title", Message = "guild_war.castle.delete_team_window.message",
            Option1 = ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"),
            Option2 = ButtonConfigHelper.Quit("guild_war.castle.delete_team_window.confirm_button"),
        };
        if (await windowStack.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return Result.Ok;
        var removed = await War.RemoveTeam(squad.Id);
        if (!removed.Success) return removed;
        squads.Report(GuildWarEvents.TeamAction.DELETE, squad);
        toasts.Show(new Toast { Description = "guild_war.castle.team_deleted_toast", DescriptionParameters = [Text.Escape(squad.Name)] });
        return removed;
    }
}
