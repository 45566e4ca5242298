using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Heroes;

namespace Thornvale.Guilds.War;

/// <summary>A field in the war, and who defends it.</summary>
public sealed class GuildWarSelectFightPanel(GuildWarService war, GuildWarFieldsService fields, GuildWarPointsService points, WarSquads squads,
    GuildWarsFeature feature, WarAttackers attackers, HeroCollectionService heroes, ApplicationNavigation navigation,
    ToastManager2 toasts, WebContent help, ProcessingPanelHelper processing) : SelectableModelBase, IWarPanel, IChanges
{
    FieldIdType _field;
    bool _wasOwned;

    public event Action? OnChange;

    public GuildWarsFeaturePanel Panel => GuildWarsFeaturePanel.SELECT_FIGHT;
    public WebContent WebContent { get; } = help;
    public FieldIdType Field => _field;
    public string FieldName => LocalizationHelper.GetWarFieldName(fields.GetFieldName(_field));
    public bool OwnedField => fields.IsFieldOwned(_field);

    /// <summary>The rarest heroes that may attack it.</summary>
    public CreatureRarity MaxRarity => fields.GetMaxFieldRarity(_field);

    /// <summary>The first to fall stand in front. Beaten ones have nothing more to say and come last.</summary>
    public IReadOnlyList<WarSquad> Teams { get; private set; } = [];
    public int TeamsAvailableCount => Teams.Count(squad => !IsBeaten(squad));
    public int PointsForCapture => fields.GetPointsForCapture(_field);
    public int AvailableHeroesCount => war.GetAvailableHeroesCount();
    public int MaxHeroesCount => war.GetMaxUniqueHeroesAmount();
    public int MachinesCount => war.GetSiegeBoosterTotalCountForPlayer();
    public int GuildPoints => points.GetGuildPoints(GuildSource.PLAYER);

    /// <summary>The player's next team; nobody when all have fought.</summary>
    public IReadOnlyList<string?> OwnTeam => [.. attackers.Choose(MaxRarity).Heroes.Select(hero => heroes.GetCreature(hero)?.AppearanceId)];

    public void Setup(object? parameters)
    {
        if (parameters is FieldIdType field) _field = field;
        _wasOwned = OwnedField;
    }

    public override void Selected()
    {
        WebContent.SetTargetContent(fields.GetWebContentForField(_field));
        DisposeOnDeselect(war.SubscribeForChanges(Refresh));
        Refresh();
        // A fight that he has not begun after all.
        var reserved = Teams.FirstOrDefault(squad => squad.State is { IsEnemyTeamPreparing: true } state && state.OffenderUserId == war.CurrentUserId);
        if (reserved != null) war.EndPrepareToBattle(reserved.Id).Forget();
    }

    void Refresh()
    {
        if (feature.Current != Panel) return;
        if (OwnedField != _wasOwned || !OwnedField && !war.PathExists(_field))
        {
            Tell(OwnedField ? "captured_field" : _wasOwned ? "enemy_grace_period" : "path_unavailable");
            feature.Show(new()).Forget();
            return;
        }
        Teams = [.. squads.Read(war.GetTeamIdsForField(_field)).OrderBy(IsBeaten).ThenBy(squad => squad.Number)];
        OnChange?.Invoke();
    }

    public static bool IsBeaten(WarSquad squad) => squad.State is { IsDefeated: true };

    /// <summary>Who fights it right now, or prepares to; nothing when nobody does.</summary>
    public ProfileInfo? AttackerOf(WarSquad squad)
    {
        if (squad.State is not { } state || state.OffenderUserId == war.CurrentUserId) return null;
        return state.InBattle || state.IsEnemyTeamPreparing ? war.GetPlayerDetails(state.OffenderUserId).Profile : null;
    }

    public bool CanFight(WarSquad squad) => !OwnedField && !IsBeaten(squad) && AttackerOf(squad) == null && war.CanAttackTeam(squad.Id);

    public async Task<Result> TryStartFight(WarSquad squad)
    {
        if (AvailableHeroesCount < 1)
        {
            toasts.Show(new Toast { Description = "guild_war.field_panel.heroes_not_available" });
            return Result.Ok;
        }
        var reserved = await processing.During(() => war.StartPrepareToBattle(squad.Id));
        if (reserved.Error is { Name: GuildWarService.TooLate })
        {
            if (feature.Current == Panel) Tell("too_late"); // otherwise he knows already why he has left
            return Result.Ok;
        }
        if (reserved.Success) navigation.StartGuildWarBattle(new() { TeamId = squad.Id });
        return reserved;
    }

    void Tell(string toast) => toasts.Show(new Toast { Description = $"guild_war.war_map.toast.{toast}" });
}
