using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;
using Thornvale.Core.Shared.Signals;
using static Thornvale.Guilds.War.GuildWarsFeaturePanel;

namespace Thornvale.Guilds.War;

/// <summary>The map for which two guilds fight. Before that, the player's half, on which squads are placed.</summary>
public sealed class GuildWarMapPanel : SelectableModelBase, IWarPanel, IChanges
{
    readonly GuildWarService _war;
    readonly GuildWarFieldsService _fieldsService;
    readonly GuildWarFieldAimService _aims;
    readonly GuildWarPointsService _points;
    readonly GuildWarsFeature _feature;
    readonly GuildWarRegisterManager _register;
    readonly WarFields _warFields;
    readonly ActiveFeaturesService _features;
    readonly SoundsManager _sounds;
    readonly ToastManager2 _toasts;
    readonly WindowStack _windowStack;
    readonly ConditionalPanelManager _overlays;
    readonly IServerClock _clock;
    readonly LocalizationManager _texts;
    readonly SignalBus _signals;
    readonly WarFinish _finish;
    readonly AnalyticsManager _analytics;
    readonly GuildsService _guilds;
    bool _firstEnter = true;

    public GuildWarMapPanel(GuildWarService war, GuildWarFieldsService fields, GuildWarFieldAimService aims, GuildWarPointsService points, GuildWarsFeature feature,
        GuildWarRegisterManager register, WarFields warFields, ActiveFeaturesService features, SoundsManager sounds, ToastManager2 toasts, WindowStack windowStack,
        ConditionalPanelManager overlays, IServerClock clock, LocalizationManager texts, SignalBus signals, WarFinish finish, AnalyticsManager analytics, GuildsService guilds,
        WebContent help)
    {
        (_war, _fieldsService, _aims, _points, _feature, _register, _warFields) = (war, fields, aims, points, feature, register, warFields);
        (_features, _sounds, _toasts, _windowStack, _overlays, _clock, _texts, _signals, _finish, _analytics, _guilds, WebContent) =
            (features, sounds, toasts, windowStack, overlays, clock, texts, signals, finish, analytics, guilds, help);
        help.SetTargetContent(WebViewHelpContent.GUILD_WARS);
    }

    public event Action? OnChange;

    public GuildWarsFeaturePanel Panel => WAR;
    public WebContent WebContent { get; }
    public List<FieldInfo> Fields { get; private set; } = [];
    public WarPhase CurrentPhase { get; private set; }
    public long CurrentPhaseEndTimestamp => _war.CurrentPhaseEndTimestamp;
    public GuildWarMapConfig WarMapConfig => _war.GetMapConfig();

    public bool IsWarTime => CurrentPhase is WarPhase.PREPARATION or WarPhase.PLANNING or WarPhase.WAR;
    public bool IsLoading => CurrentPhase == WarPhase.WAR && !_war.HasWarData;
    public bool HasSignUpPermission => _war.HasSignUpPermission();
    public bool HasEnoughPlayers => _war.CanSignUpForWar();
    public int AvailablePlayers => _war.GetActiveParticipatingUsersCount();
    public int AvailableHeroesCount => _war.GetAvailableHeroesCount();
    public int MaxHeroesCount => _war.GetMaxUniqueHeroesAmount();

    public (string Name, string Banner) GetGuild(GuildSource source) => _war.GetBasicGuildInfo(source);
    public int GetPoints(GuildSource source) => _points.GetGuildPoints(source);

    public override void Selected()
    {
        _sounds.PlayMusic(Music.GuildWarLobby);
        _finish.TryAgain();
        DisposeOnDeselect(_war.SubscribeForChanges(Refresh));
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(ShowFinish));
        Refresh();
    }

    public Task Register() => _register.Register();
    public Task Unregister() => _register.Unregister();
    public Task OpenHeroes() => _feature.Open(HEROES);
    public Task OpenCastle() => _feature.Open(CASTLE);

    void Refresh()
    {
        var previous = CurrentPhase;
        CurrentPhase = _war.CurrentPhase;
        Fields = _warFields.Read();
        if (_finish.IsWaiting) ShowFinish();
        else if ((previous != CurrentPhase || _firstEnter) && CanShowSplash(CurrentPhase, previous)) ShowSplash();
        OnChange?.Invoke();
    }

    void ShowFinish()
    {
        if (_finish.IsWaiting) _finish.Show().Forget();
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
        _overlays.ShowOverlay(new GuildWarPhaseSplashPanel(_overlays, CurrentPhase, CurrentPhaseEndTimestamp, CancelOnDeselect())).Forget();
    }

    public async Task<Result> OpenFieldDetails(FieldIdType id)
    {
        if (Fields.Find(other => other.Id == id) is not { } field) return Result.Ok;
        var inGrace = _clock.CurrentServerTime < field.GracePeriodTimestamp;
        if (field.Owned) await _feature.OpenField(id);
        else if (CurrentPhase != WarPhase.WAR) return Result.Ok;
        else if (!field.Available) Tell("capture_not_available");
        else if (inGrace) Tell("enemy_grace_period");
        else if (field.TotalTeamsCount > 0) await _feature.OpenField(id);
        else if (_war.CanCaptureField() == WarActionResult.NOT_PARTICIPATING) Tell("capture_not_participating");
        else return await CaptureEmptyField(id);
        return Result.Ok;
    }

    async Task<Result> CaptureEmptyField(FieldIdType id)
    {
        var aim = _aims.GetAimTypeForField(id);
        var result = await _war.CaptureEmptyField(id);
        if (!result.Success) return result;
        _analytics.Send(_analytics.GuildWarEvents.FieldCapture(_war.CurrentWarId, id, result.Data));
        if (aim != FieldAimType.NONE) ReportMark(GuildWarEvents.SetMarkerAction.CLEAR, id, FieldAimType.NONE);
        Tell("capture_empty", _texts.GetText(LocalizationHelper.GetWarFieldName(_fieldsService.GetFieldName(id))));
        return result;
    }

    /// <summary>A leader marks where to attack.</summary>
    public async Task<Result> OnFieldInteraction(FieldIdType id)
    {
        switch (_aims.CanSetAim(id))
        {
            case CanPlaceAimActionResult.OVER_LIMIT:
                Tell("aim_over_limit", $"{_aims.GetMaxAimAmount()}");
                return Result.Ok;
            case not CanPlaceAimActionResult.OK: return Result.Ok;
        }
        if (!_features.IsFeatureActive(GuildWarFeatures.AIM_TYPES)) return await _aims.SetAim(id, FieldAimType.NONE);
        if (await _windowStack.Ask(new SetFieldAimWindow(_windowStack, _aims.GetAimTypeForField(id))) is not { } chosen) return Result.Ok;
        var set = await _aims.SetAim(id, chosen);
        if (set.Success) ReportMark(chosen == FieldAimType.NONE ? GuildWarEvents.SetMarkerAction.REMOVE : GuildWarEvents.SetMarkerAction.SET, id, chosen);
        return set;
    }

    void ReportMark(string action, FieldIdType id, FieldAimType aim) =>
        _analytics.Send(_analytics.GuildWarEvents.SetMarkerEvent(action, _war.CurrentWarId, _guilds.GetCurrentMemberDetails()?.Rank ?? default, id, aim));

    void Tell(string toast, params string[] parameters) => _toasts.Show(new Toast { Description = $"guild_war.war_map.toast.{toast}", DescriptionParameters = [.. parameters] });
}
