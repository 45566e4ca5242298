using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

public sealed class GuildWarMapPanelPresenter : PanelBase<GuildWarMapPanel>
{
    /// <summary>Of what lies above and below the land; before the war there is a line more.</summary>
    const float Head = 178, SignUp = 100, Foot = 460;
    /// <summary>Of the land above which that line stands: both treasuries can still be seen.</summary>
    const float SignUpZoom = .95f;

    [SceneField] RectTransform _land = null!;
    [SceneField] GuildWarTilemap _guildWarTilemap = null!;
    [SceneField] WarEffortComponent _warEffort = null!;
    [SceneField] Text _phaseLabel = null!, _playersStatus = null!;
    [SceneField] SceneObject _registerGroup = null!, _tilemapLoadingIndicator = null!;
    [SceneField] ActionButton _registerButton = null!, _unregisterButton = null!;
    [SceneField] LocalizableText _signUpStatus = null!;
    [SceneField] SideIcon _castleButton = null!;
    [SceneField] GuildWarResourceBar _resourceBar = null!;
    [SceneField] WebContentPresenter _webContent = null!;
    [SceneField] GuildWarIndividualRewardsWidgetPresenter _individualRewards = null!;
    [SceneField] ChatMiniBarPresenter _chatBar = null!;
    [Inject] GuildWarIndividualRewards _rewards = null!;
    [Inject] Func<Action, ChatBar> _createChatBar = null!;
    [Inject] ApplicationNavigation _navigation = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] LocalizationManager _texts = null!;
    long _previousTime;

    public override void Initialize()
    {
        RegisterPresenter(model => model.WebContent, _webContent);
        RegisterPresenter(_ => _rewards, _individualRewards);
        var chat = _createChatBar(() => _navigation.OpenStandaloneChat(new() { ChannelType = ChatChannelType.GUILD_WAR }));
        chat.Favourite = ChatChannelType.GUILD_WAR;
        RegisterPresenter(_ => chat, _chatBar);
    }

    protected override void BindModel()
    {
        DisposeOnUnbind(_registerButton.Subscribe(Model.Register));
        DisposeOnUnbind(_unregisterButton.Subscribe(Model.Unregister));
        DisposeOnUnbind(_castleButton.Subscribe(Model.OpenCastle));
        DisposeOnUnbind(_resourceBar.Subscribe(Model.OpenHeroes));
        _guildWarTilemap.Setup(Model.WarMapConfig, Model.OpenFieldDetails, Model.OnFieldInteraction);
        Follow(Model, Refresh);
        DisposeOnUnbind(_clock.Subscribe(RefreshTimer));
    }

    protected override void UnbindModel() => _guildWarTilemap.Cleanup();

    void Refresh()
    {
        var (name, banner) = Model.GetGuild(GuildSource.PLAYER);
        _warEffort.SetPlayer(name, banner);
        if (Model.IsWarTime)
        {
            var (foe, foeBanner) = Model.CurrentPhase == WarPhase.PREPARATION ? ("", "") : Model.GetGuild(GuildSource.OPPONENT);
            _warEffort.SetOpponent(foe, foeBanner);
            _warEffort.SetupWar(Model.GetPoints(GuildSource.PLAYER), Model.GetPoints(GuildSource.OPPONENT));
        }
        else if (Model.LastWar is { } result) _warEffort.Setup(result);
        else _warEffort.SetupPreWar(Model.GetPoints(GuildSource.PLAYER));
        RefreshSignUp();
        _tilemapLoadingIndicator.SetActive(Model.IsLoading);
        _castleButton.Notification = Model.IsWaitingForSquad;
        _resourceBar.SetupHeroLimit(Model.AvailableHeroesCount, Model.MaxHeroesCount);
        _guildWarTilemap.Refresh(Model.Fields, Model.CurrentPhase == WarPhase.WAR, _clock.CurrentServerTime);
        RefreshTimer(_clock.CurrentServerTime);
    }

    void RefreshSignUp()
    {
        var (open, signed) = (Model.CurrentPhase == WarPhase.PRE_SIGN_UP, Model.CurrentPhase == WarPhase.POST_SIGN_UP);
        var isShown = open || signed || Model.NoteIds.Length > 0;
        _registerGroup.SetActive(isShown);
        _land.Fill(top: isShown ? Head + SignUp : Head, bottom: Foot);
        _guildWarTilemap.Zoom = isShown ? SignUpZoom : 1;
        _registerButton.Object.SetActive(open && Model.HasSignUpPermission);
        _registerButton.Off = !Model.HasEnoughPlayers;
        _unregisterButton.Object.SetActive(signed && Model.HasSignUpPermission);
        _playersStatus.Value = _texts.GetText("guild_war.war_map.header.players",
            _texts.FormatAsNumber(Model.AvailablePlayers), open && !Model.HasEnoughPlayers ? "#ff7a6a" : "#ffffff");
        _signUpStatus.Object.SetActive(Model.NoteIds.Length > 0);
        _signUpStatus.IDS = Model.NoteIds;
    }

    void RefreshTimer(long now)
    {
        _phaseLabel.Value = _texts.DescribeWarPhase(Model.CurrentPhase, Model.CurrentPhaseEndTimestamp - now);
        var ended = Model.Fields.Exists(field => field.GracePeriodTimestamp >= _previousTime && field.GracePeriodTimestamp < now);
        _previousTime = now;
        if (ended) Model.GracePeriodEnded();
        else _guildWarTilemap.RefreshTimer(Model.Fields, now);
    }
}
