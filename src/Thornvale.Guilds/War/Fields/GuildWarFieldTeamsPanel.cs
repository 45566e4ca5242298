using Thornvale.Client.Services.GuildWar;
using static Thornvale.Guilds.War.GuildWarsFeaturePanel;

namespace Thornvale.Guilds.War;

/// <summary>The squads on a field of the player's guild, and its free places.</summary>
public sealed class GuildWarFieldTeamsPanel(GuildWarService war, GuildWarFieldsService fields, WarSquads squads, GuildWarsFeature feature,
    ActiveFeaturesService features, WindowStack windowStack, ToastManager2 toasts, LocalizationManager texts, WebContent help)
    : FieldSquadsPanel(war, fields, feature, null, help)
{
    public override GuildWarsFeaturePanel Panel => FIELD_TEAMS_EDIT;
    public override string TitleIds => LocalizationHelper.GetWarFieldName(Fields.GetFieldName(Field));
    public override string EmptyIds => Fields.CanPlaceTeamOnField() == WarActionResult.LACK_OF_PERMISSIONS
        ? "guild_war.field_panel.empty_for_members" : "guild_war.field_panel.empty";
    public override string Status => texts.GetText("guild_war.field_panel.stock", texts.FormatAsScope(War.GetTeamsCount(), War.GetMaxGuildSquads()),
        texts.FormatAsScope(War.GetPossibleToUseTrapCount(), War.GetTotalTrapsLimit()));

    /// <summary>The rarest squads with which the field is filled next.</summary>
    public CreatureRarity CurrentTeamRarity { get; private set; }

    public override ButtonConfig? ActionConfig =>
        Count.Count < Count.Most && Fields.CanPlaceTeamOnField().Success() && features.IsFeatureActive(Features.AUTOFILL_TEAMS)
        ? new() { Label = "guild_war.field_panel.auto_add", Enabled = CurrentTeamRarity != CreatureRarity.UNDEFINED } : null;

    public override void Setup(object? parameters)
    {
        base.Setup(parameters);
        CurrentTeamRarity = Fields.GetMaxFieldRarity(Field);
    }

    protected override IEnumerable<WarSquadItem> Read()
    {
        var placed = squads.Read(War.GetTeamIdsForField(Field));
        var canManageTraps = War.CanManageTraps().Success();
        foreach (var squad in placed)
            yield return new(squad.Id, squad, [.. Buttons(squad)]) { ChooseTrap = canManageTraps || squad.Trap != null ? () => ChooseTrap(squad) : null };
        if (!Fields.CanPlaceTeamOnField().Success()) yield break;
        for (var place = placed.Count; place < Count.Most; place++)
            yield return new(place + 1, null) { Fill = place == placed.Count ? () => Feature.Open(SELECT_FIELD_TEAMS, Field) : null };
    }

    IEnumerable<WarSquadButton> Buttons(WarSquad squad)
    {
        if (squad.IsLocked ? Fields.CanUnlockTeam(squad.Id).Success() : Fields.CanLockTeam().Success())
            yield return new(ButtonConfigHelper.EmptyCancel(squad.IsLocked ? "guild_war.field_panel.unlock_button" : "guild_war.field_panel.lock_button"),
                () => SetLock(squad, !squad.IsLocked));
        var remove = ButtonConfigHelper.Quit("guild_war.field_panel.remove_button");
        remove.Enabled = Fields.CanRemoveTeamFromField(squad.Id).Success();
        yield return new(remove, () => Remove(squad));
    }

    Task<Result> SetLock(WarSquad squad, bool locked)
    {
        squads.ReportOnField(locked ? GuildWarEvents.FieldTeamAction.BLOCK : GuildWarEvents.FieldTeamAction.UNBLOCK, squad, Field);
        return War.SetLockToTeam(squad.Id, locked);
    }

    async Task<Result> Remove(WarSquad squad)
    {
        var refusal = Fields.CanRemoveTeamFromField(squad.Id) switch
        {
            WarActionResult.WRONG_PHASE => "wrong_phase",
            WarActionResult.LACK_OF_PERMISSIONS => "lack_of_permission",
            WarActionResult.NOT_PARTICIPATING => "not_participating",
            WarActionResult.TEAM_LOCKED => "locked",
            _ => "",
        };
        if (refusal.Length > 0) return Tell($"guild_war.field_panel.remove_team_{refusal}.toast");
        if (squad.IsLocked)
        {
            squads.ReportUnlocking(squad);
            if (!await Ask(squad, "team_locked_window", "guild_war.castle.team_locked_window.unlock_button")) return Result.Ok;
            if (await SetLock(squad, false) is { Success: false } refused) return refused;
            squad = squads.Read(squad.Id, squad.Number) ?? squad; // without its padlock
        }
        if (!await Ask(squad, "remove_team_window", "guild_war.field_panel.remove_team_window.confirm_button")) return Result.Ok;
        squads.ReportOnField(GuildWarEvents.FieldTeamAction.DELETE, squad, Field);
        var removed = await War.RemoveTeamFromField(squad.Id);
        if (!removed.Success) return removed;
        CurrentTeamRarity = Fields.GetMaxFieldRarity(Field);
        Refresh();
        return Tell("guild_war.field_panel.removed_toast", Text.Escape(squad.Name));
    }

    async Task<bool> Ask(WarSquad squad, string window, string confirm) => await windowStack.Ask(new RemoveTeamWindow(windowStack, squad)
    {
        Title = $"guild_war.field_panel.{window}.title", Message = $"guild_war.field_panel.{window}.message",
        Option1 = ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), Option2 = ButtonConfigHelper.Default(confirm),
    }) == ConfirmWindow2.ActionType.OPTION_2;

    async Task<Result> ChooseTrap(WarSquad squad)
    {
        var refusal = War.CanManageTraps();
        if (!refusal.Success()) return Tell(refusal == WarActionResult.LACK_OF_PERMISSIONS
            ? "guild_war.field_panel.cannot_place_trap.lack_of_permissions.toast" : "guild_war.field_panel.cannot_place_trap.toast");
        if (War.GetTrapsCount() == 0) squads.ReportTraps(GuildWarEvents.MoreTrapAction.VIEW);
        var chosen = await windowStack.Ask(new TrapSelectorWindow(windowStack, toasts, War, squad));
        if (chosen == null || chosen == (squad.Trap?.Name ?? "")) return Result.Ok;
        if (chosen == TrapSelectorWindow.Shop)
        {
            squads.ReportTraps(GuildWarEvents.MoreTrapAction.GO_TO_SHOP);
            await Feature.Open(SHOP, TrapSelectorWindow.ShopTab);
            return Result.Ok;
        }
        squads.ReportOnField(GuildWarEvents.FieldTeamAction.SET_TRAP, squad, Field, chosen.Length > 0 ? chosen : null);
        return chosen.Length > 0 ? await War.PlaceTrap(chosen, squad.Id) : await War.RemoveTrap(squad.Id);
    }

    /// <summary>Fills the free places with the best squads that nobody has placed; each time with less rare ones.</summary>
    public override async Task<Result> Act()
    {
        var filled = await War.AutofillWarField(Field, CurrentTeamRarity);
        var isRefused = filled.Error is { Code: > 0 };
        if (!filled.Success && !isRefused) return filled;
        foreach (var squad in squads.Read(filled.Data ?? [])) squads.ReportOnField(GuildWarEvents.FieldTeamAction.ADD, squad, Field, isAutofilled: true);
        var rarity = texts.DescribeRarity(CurrentTeamRarity);
        CurrentTeamRarity--;
        Refresh();
        return Tell(isRefused ? "guild_war.field_panel.auto_add.no_available_team.toast" : "guild_war.field_panel.auto_add.team_added.toast", rarity);
    }

    /// <summary>There is nobody left to place.</summary>
    public async Task OfferCastle()
    {
        if (War.CurrentPhase == WarPhase.WAR)
        {
            Tell("guild_war.field_panel.auto_add.requirements.toast");
            return;
        }
        var question = ConfirmWindow2.Create(windowStack, "guild_war.no_available_teams.title", "guild_war.no_available_teams.message",
            ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), ButtonConfigHelper.Default("guild_war.go_to_castle"));
        if (await windowStack.Ask(question) == ConfirmWindow2.ActionType.OPTION_2) await Feature.Open(CASTLE);
    }

    Result Tell(string toast, params string[] parameters)
    {
        toasts.Show(new Toast { Description = toast, DescriptionParameters = parameters });
        return Result.Ok;
    }
}
