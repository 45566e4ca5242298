using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>Reads squads for the screens that show them, and tells more of whoever is tapped there.</summary>
public sealed class WarSquads(GuildWarService war, DragonsService dragons, CreatureWindowManager creatures, DetailCards cards, WindowStack windowStack,
    ActiveFeaturesService features, GuildWarsFeature feature, NavigationManager screens, ApplicationNavigation navigation, LocalizationManager texts,
    AnalyticsManager analytics)
{
    bool IsWar => war.CurrentPhase == WarPhase.WAR;

    /// <summary>Numbered in their order. Those that are not known yet stay out.</summary>
    public List<WarSquad> Read(IEnumerable<string> ids) => [.. ids.Select((id, index) => Read(id, index + 1)).OfType<WarSquad>()];

    public WarSquad? Read(string id, int number)
    {
        if (war.GetTeamData(id) is not { } team) return null;
        var state = IsWar ? war.GetTeamState(id) : null;
        return new(id, number, team, state, war.GetTeamBattleData(id))
        {
            Name = team.Name.Length > 0 ? team.Name : texts.GetText("guild_war.team.default_name", team.Index + 1),
            Owner = war.GetPlayerDetails(team.OwnerId).Profile ?? new(), Dragon = team.Dragon is { } dragon ? dragons.BuildDragon(dragon) : default,
            Rarity = war.GetTeamRarity(team), IsMine = team.OwnerId == war.CurrentUserId,
            Field = state == null ? new(team.FieldId, false) : state.UniqueFieldId.Length > 0 ? war.GetFieldId(state.UniqueFieldId) : new("", false),
            Trap = war.GetTrapId(team, state) is { Length: > 0 } trap ? war.GetTrap(trap) : null,
        };
    }

    /// <summary>With its number in the list, unless the name has one of its own.</summary>
    public string DescribeName(WarSquad squad) =>
        squad.Name.Any(char.IsDigit) ? Text.Escape(squad.Name) : $"<color=gold>{texts.FormatAsNumber(squad.Number)}</color> {Text.Escape(squad.Name)}";

    /// <summary>Whose it is, and how rare.</summary>
    public string DescribeOwner(WarSquad squad) =>
        texts.GetText("guild_war.squad.about", Text.Escape(squad.Owner.Username), texts.DescribeRarity(squad.Rarity));

    /// <summary>How many squads somebody has, and may have.</summary>
    public string DescribeCount(ProfileInfo owner, int count) =>
        texts.GetText("guild_war.squad.count_of_owner", Text.Escape(owner.Username), count, war.GetMaxPlayerSquads());

    public string DescribeRecord(WarSquad squad) => texts.GetText(squad.Record.WinStreak > 1 ? "guild_war.squad.record_streak" : "guild_war.squad.record",
        texts.FormatAsNumber(squad.Record.WonFights), texts.FormatAsNumber(squad.Record.LostFights), texts.FormatAsNumber(squad.Record.WinStreak));

    /// <param name="action">One of <see cref="GuildWarEvents.TeamAction"/>.</param>
    public void Report(string action, WarSquad squad) => analytics.Send(analytics.GuildWarEvents.WarTeamAction(war.CurrentWarId, action,
        HeroTeamInfoHelper.GetCreaturesLevelMap(squad.Team.Heroes.OfType<GuildWarHero>()), squad.Dragon, squad.Team.Power, squad.Rarity, squad.Id, squad.Name));

    /// <param name="action">One of <see cref="GuildWarEvents.FieldTeamAction"/>.</param>
    public void ReportOnField(string action, WarSquad squad, FieldIdType field, string? trap = null, bool isAutofilled = false) =>
        analytics.Send(analytics.GuildWarEvents.FieldTeamActionEvent(war.CurrentWarId, action,
        squad.Id, squad.Team, squad.Rarity, field, squad.Dragon, trap ?? squad.Trap?.Name ?? "", squad.UseCount, isAutofilled));

    public void ReportUnlocking(WarSquad squad) => analytics.Send(analytics.GuildWarEvents.UnlockTeamPopup(war.CurrentWarId, squad.Id, squad.Team.OwnerId));

    /// <param name="action">One of <see cref="GuildWarEvents.MoreTrapAction"/>.</param>
    public void ReportTraps(string action) => analytics.Send(analytics.GuildWarEvents.MoreTraps(war.CurrentWarId, action, war.GetUsedTrapsCount()));

    public Task ShowHero(WarSquad squad, GuildWarHero hero) => creatures.OpenGuildWarHeroWindow(squad.Team.OwnerId, hero, IsWar, Location);

    /// <summary>Where the player looks at squads: in a window, or on one of the war's screens.</summary>
    string Location => windowStack.TopModel != null ? CreatureWindowLocation.GUILD_WAR_EDIT_TEAM : feature.Current switch
    {
        GuildWarsFeaturePanel.CASTLE => CreatureWindowLocation.GUILD_WAR_SQUAD_LIST,
        GuildWarsFeaturePanel.SELECT_FIGHT => CreatureWindowLocation.GUILD_WAR_SELECT_FIGHT,
        _ => CreatureWindowLocation.GUILD_WAR_FIELD_VIEW,
    };

    public Task ShowDragon(WarSquad squad) => squad.Dragon.Invalid ? Task.CompletedTask : creatures.OpenDragonDetailsWindow(squad.Dragon);

    public Task ShowTrap(Trap trap) => windowStack.Push(new GenericContentWindow(windowStack)
    {
        Title = "guild_war.buy_window.header_traps", Content = cards.OfTrap(trap.Name, AssetPaths.ItemIcon(trap.Icon)),
        Option2 = ButtonConfigHelper.Ok("window.button.ok"),
    });

    public bool CanTest(WarSquad? squad) => squad is { IsMine: true } && features.IsFeatureActive(Features.TEST_DEFENSE_GUILD_WAR_BATTLE)
        && screens.Exists(ApplicationFeatures.GUILD_WAR_TEST_BATTLE);

    /// <summary>The player attacks himself.</summary>
    public void Test(WarSquad squad) => navigation.StartGuildWarTestBattle(squad.Team, squad.Dragon);
}
