using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;
using static Thornvale.Guilds.War.GuildWarsFeaturePanel;

namespace Thornvale.Guilds.War;

/// <summary>The map for which two guilds fight. Before that, the player's half, on which squads are placed.</summary>
public sealed class GuildWarMapPanel(GuildWarService war, GuildWarCastleService castle, GuildWarFieldsService fields,
    GuildWarFieldAimService aims, GuildWarPointsService points,
    GuildWarsFeature feature, GuildWarRegisterManager register, WarFields warFields, ActiveFeaturesService features, ToastManager2 toasts,
    WindowStack windowStack, ConditionalPanelManager overlays, IServerClock clock, LocalizationManager texts, SignalBus signals, WarFinish finish,
    AnalyticsManager analytics, GuildsService guilds, WebContent help)
    : SelectableModelBase, IWarPanel, IChanges
{
    bool _firstEnter = true;
    string _lastWarId = "";

    public event Action? OnChange;

    public GuildWarsFeaturePanel Panel => WAR;
    public WebContent WebContent => help;
    public List<FieldInfo> Fields { get; private set; } = [];
    public WarPhase CurrentPhase { get; private set; }
    public long CurrentPhaseEndTimestamp => war.CurrentPhaseEndTimestamp;
    public GuildWarMapConfig WarMapConfig => war.GetMapConfig();

    public bool IsWarTime => CurrentPhase is WarPhase.PREPARATION or WarPhase.PLANNING or WarPhase.WAR;
    public bool IsLoading => CurrentPhase == WarPhase.WAR && !war.HasWarData;
    public bool HasSignUpPermission => war.HasSignUpPermission();
    public bool HasEnoughPlayers => war.CanSignUpForWar();
    public bool IsWaitingForSquad => castle.IsWaitingForSquad();
    public int AvailablePlayers => war.GetActiveParticipatingUsersCount();
    public int AvailableHeroesCount => war.GetAvailableHeroesCount();
    public int MaxHeroesCount => war.GetMaxUniqueHeroesAmount();

    /// <summary>The key of what is told before the war, where no button stands; empty when there is nothing to tell.</summary>
    public string NoteIds => CurrentPhase switch
    {
        WarPhase.PRE_SIGN_UP or WarPhase.POST_SIGN_UP when HasSignUpPermission => "",
        WarPhase.PRE_SIGN_UP or WarPhase.POST_SIGN_UP or WarPhase.PREPARATION or WarPhase.PLANNING when !war.IsParticipating() =>
            "guild_war.war_map.toast.capture_not_participating",
        WarPhase.PRE_SIGN_UP => war.HasComputedLeader ? "guild_war.war_map.header.leader_signs_up" : "guild_war.war_map.header.non_leader_not_singed_up",
        WarPhase.POST_SIGN_UP or WarPhase.PREPARATION or WarPhase.PLANNING when war.HasComputedLeader => "guild_war.war_map.header.leader_fills",
        WarPhase.POST_SIGN_UP => "guild_war.war_map.header.non_leader_singed_up",
        WarPhase.PREPARATION or WarPhase.PLANNING when fields.CanPlaceTeamOnField().Success() && Fields.Exists(own => own is { Owned: true, TotalTeamsCount: 0 }) =>
            "guild_war.war_map.header.fields_empty",
        _ => "",
    };

    /// <summary>How the war has ended, until the guild can sign up for the next one. Nothing for those who have not taken part.</summary>
    public WarResultData? LastWar { get; private set; }

    public (string Name, string Banner) GetGuild(GuildSource source) => war.GetBasicGuildInfo(source);
    public int GetPoints(GuildSource source) => points.GetGuildPoints(source);

    public override void Selected()
    {
        help.SetTargetContent(WebViewHelpContent.GUILD_WARS);
        finish.TryAgain();
        DisposeOnDeselect(war.SubscribeForChanges(Refresh));
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(ShowFinish));
        Refresh();
    }

    public Task Register() => register.Register();
    public Task Unregister() => register.Unregister();
    public Task OpenHeroes() => feature.Open(HEROES);
    public Task OpenCastle() => feature.Open(CASTLE);

    void Refresh()
    {
        var previous = CurrentPhase;
        CurrentPhase = war.CurrentPhase;
        Fields = warFields.Read();
        if (CurrentPhase != WarPhase.FINISHED) (LastWar, _lastWarId) = (null, "");
        else if (_lastWarId != war.CurrentWarId) LoadResult().Forget();
        if (finish.IsWaiting) ShowFinish();
        else if ((previous != CurrentPhase || _firstEnter) && CanShowSplash(CurrentPhase, previous)) ShowSplash();
        OnChange?.Invoke();
    }

    async Task LoadResult()
    {
        (LastWar, _lastWarId) = (null, war.CurrentWarId);
        var result = await war.GetWarResult(_lastWarId, isLatest: true);
        if (CurrentPhase != WarPhase.FINISHED) return;
        LastWar = result.Data;
        OnChange?.Invoke();
    }

    void ShowFinish()
    {
        if (finish.IsWaiting) finish.Show().Forget();
    }

    /// <summary>A field's time of peace is over.</summary>
    public void GracePeriodEnded() => Refresh();

    /// <summary>Signing up is no news to those who have just done it.</summary>
    public static bool CanShowSplash(WarPhase current, WarPhase previous) => current switch
    {
        WarPhase.PREPARATION or WarPhase.PLANNING or WarPhase.WAR => true,
        WarPhase.PRE_SIGN_UP or WarPhase.POST_SIGN_UP => previous is not (WarPhase.PRE_SIGN_UP or WarPhase.POST_SIGN_UP),
        _ => false,
    };

    void ShowSplash()
    {
        _firstEnter = false;
        overlays.ShowOverlay(new GuildWarPhaseSplashPanel(overlays, CurrentPhase, CurrentPhaseEndTimestamp, CancelOnDeselect())).Forget();
    }

    public async Task<Result> OpenFieldDetails(FieldIdType id)
    {
        if (Fields.Find(other => other.Id == id) is not { } field) return Result.Ok;
        var inGrace = clock.CurrentServerTime < field.GracePeriodTimestamp;
        if (field.Owned) await feature.OpenField(id);
        else if (CurrentPhase != WarPhase.WAR) return Result.Ok;
        else if (!field.Available && war.GetWayOpening(id) is { } opening) Tell("capture_opens", texts.FormatAsTimer(opening - clock.CurrentServerTime, 2));
        else if (!field.Available) Tell("capture_not_available");
        else if (inGrace) Tell("enemy_grace_period");
        else if (field.TotalTeamsCount > 0) await feature.OpenField(id);
        else if (war.CanCaptureField() == WarActionResult.NOT_PARTICIPATING) Tell("capture_not_participating");
        else return await CaptureEmptyField(id);
        return Result.Ok;
    }

    async Task<Result> CaptureEmptyField(FieldIdType id)
    {
        var aim = aims.GetAimTypeForField(id);
        var result = await war.CaptureEmptyField(id);
        if (result.Error is { Name: GuildWarService.TooLate })
        {
            Tell("too_late");
            return Result.Ok;
        }
        if (!result.Success) return result;
        analytics.Send(analytics.GuildWarEvents.FieldCapture(war.CurrentWarId, id, result.Data));
        if (aim != FieldAimType.NONE) ReportMark(GuildWarEvents.SetMarkerAction.CLEAR, id, FieldAimType.NONE);
        Tell("capture_empty", texts.GetText(LocalizationHelper.GetWarFieldName(fields.GetFieldName(id))));
        return result;
    }

    /// <summary>A leader marks where to attack.</summary>
    public async Task<Result> OnFieldInteraction(FieldIdType id)
    {
        switch (aims.CanSetAim(id))
        {
            case CanPlaceAimActionResult.OVER_LIMIT:
                Tell("aim_over_limit", $"{aims.GetMaxAimAmount()}");
                return Result.Ok;
            case not CanPlaceAimActionResult.OK: return Result.Ok;
        }
        if (!features.IsFeatureActive(GuildWarFeatures.AIM_TYPES)) return await aims.SetAim(id, FieldAimType.NONE);
        if (await windowStack.Ask(new SetFieldAimWindow(windowStack, aims.GetAimTypeForField(id))) is not { } chosen) return Result.Ok;
        var set = await aims.SetAim(id, chosen);
        if (set.Success) ReportMark(chosen == FieldAimType.NONE ? GuildWarEvents.SetMarkerAction.REMOVE : GuildWarEvents.SetMarkerAction.SET, id, chosen);
        return set;
    }

    void ReportMark(string action, FieldIdType id, FieldAimType aim) =>
        analytics.Send(analytics.GuildWarEvents.SetMarkerEvent(action, war.CurrentWarId, guilds.GetCurrentMemberDetails()?.Rank ?? default, id, aim));

    void Tell(string toast, params string[] parameters) =>
        toasts.Show(new Toast { Description = $"guild_war.war_map.toast.{toast}", DescriptionParameters = [.. parameters] });
}
