using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.App;
using Thornvale.Client.Services.Arena;
using Thornvale.Client.Services.BattlePass;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Social.Profile;

/// <summary>The player himself: his name, his portrait, his deeds, and what waits for him. While he chooses a portrait, the bar below offers to keep it.</summary>
public sealed class PlayerProfileInfoPanel : SelectableModelBase, IProfileTab, IChanges
{
    const int _MAX_NAME_LENGTH = 12, _MIN_NAME_LENGTH = 3;

    readonly Gamestate _gamestate;
    readonly GameConfig _config;
    readonly PvpArena _arena;
    readonly BattlePassService _battlePass;
    readonly CommanderService _commander;
    readonly NameValidationService _names;
    readonly ApplicationNavigation _navigation;
    readonly NavigationManager _features;
    readonly ActiveFeaturesService _switches;
    readonly BackButtonManager _backButton;
    readonly RootPanel _rootPanel;
    readonly BottomBar _bottomBar;
    readonly WindowStack _windowStack;
    readonly ToastManager2 _toasts;
    readonly AnalyticsManager _analytics;
    readonly SignalBus _signals;
    readonly IServerClock _clock;
    readonly CustomButton _saveButton;
    readonly CustomActionBottomBar _customBottomBar;

    public PlayerProfileInfoPanel(Gamestate gamestate, GameConfig config, GuildDetails guild, PvpArena arena, BattlePassService battlePass, CommanderService commander,
        NameValidationService names, ApplicationNavigation navigation, NavigationManager features, ActiveFeaturesService switches, BackButtonManager backButton,
        RootPanel rootPanel, BottomBar bottomBar, WindowStack windowStack, ToastManager2 toasts, AnalyticsManager analytics, SignalBus signals, IServerClock clock)
    {
        (_gamestate, _config, Guild, _arena, _battlePass, _commander, _names) = (gamestate, config, guild, arena, battlePass, commander, names);
        (_navigation, _features, _switches, _backButton, _rootPanel, _bottomBar) = (navigation, features, switches, backButton, rootPanel, bottomBar);
        (_windowStack, _toasts, _analytics, _signals, _clock) = (windowStack, toasts, analytics, signals, clock);
        _saveButton = new(SaveAvatar, ButtonConfigHelper.Ok("profile.save_portrait"));
        _customBottomBar = new(ApplicationFeatures.PLAYER_PROFILE, navigation, analytics, _saveButton);
    }

    public event Action? OnChange;

    public PlayerProfileTab Tab => PlayerProfileTab.INFO;
    public bool SelectAvatarMode { get; private set; }
    /// <summary>A quest asks for a name.</summary>
    public bool HighlightChangeNick { get; set; }
    public bool CanClaimBattlePassRewards { get; private set; }

    public PlayerCommander Commander => _gamestate.Commander;
    public int UserId => _gamestate.HeroId;
    public GuildDetails Guild { get; }
    public string LeagueId => _arena.Current.CurrentLeagueId;
    public IReadOnlyList<ProfileAvatar> Avatars => _gamestate.SpecialItems.ProfileAvatars.AllItems;
    /// <summary>The one that he wears, or has picked from the grid.</summary>
    public int SelectedAvatarId { get; private set; }

    /// <summary>The player with the portrait that is shown, as others would see him.</summary>
    public ProfileInfo Profile
    {
        get
        {
            var profile = Commander.ToProfileInfo(_gamestate.SpecialItems, LeagueId);
            profile.Avatar = _gamestate.SpecialItems.FindByAvatarId(SelectedAvatarId);
            return profile;
        }
    }

    /// <summary>Those who fought last, as they look.</summary>
    public IEnumerable<string> Team
    {
        get
        {
            var team = _gamestate.Teams.FindLast(_gamestate.HeroCollection);
            var heroes = _gamestate.HeroCollection.GetCreaturesWithIds(team?.Heroes ?? []).ToArray();
            return (heroes.Length > 0 ? heroes : [.. _gamestate.HeroCollection.AllItems.OrderByDescending(hero => hero.Power)]).Select(hero => hero.AppearanceId);
        }
    }

    public bool HasGuild => !string.IsNullOrEmpty(Commander.ClanId);
    public bool CanJoinGuild => _gamestate.OnBoardProgress.IsUnlocked(ContentType.GUILD);
    public bool HasBattlePass => _features.Exists(ApplicationFeatures.BATTLE_PASS);
    public bool HasPrimeStatus => _switches.IsFeatureActive(Features.SUBSCRIPTIONS);
    public bool CanBuyPrime => PrimeId == null && !_switches.IsFeatureActive(Features.DISABLE_SHOP);

    /// <summary>The subscription that runs, or the golden one for days of prime without any; null for none.</summary>
    public string? PrimeId
    {
        get
        {
            var active = _switches.IsFeatureActive(Features.DISABLE_SHOP) ? null : _gamestate.Subscriptions.GetActiveSubscriptionId(_clock.CurrentServerTime);
            if (!string.IsNullOrEmpty(active)) return _config.SubscriptionsConfig.Find(offer => offer.Id == active || offer.TrialId == active)?.Id ?? active;
            return Commander.VipBoost is { Active: true } ? "prime_gold" : null;
        }
    }

    /// <summary>In seconds; 0 for one without an end.</summary>
    public long PrimeLeft => Commander.VipBoost is { Perpetual: false } boost ? Math.Max(0, boost.Time - _clock.CurrentServerTime) : 0;

    public override void Selected()
    {
        SelectedAvatarId = Commander.AvatarId;
        CanClaimBattlePassRewards = _battlePass.HasAnyUnclaimedRewards;
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(Refresh));
    }

    public override void Deselected()
    {
        CloseSelectAvatarGroup();
        base.Deselected();
    }

    public async Task OpenNickInput()
    {
        _analytics.Send(_analytics.GamePreparationEvents.ChangeProfileName(GamePreparationEvents.ProfileAction.View));
        var before = _commander.GetPlayerName();
        var name = await new InputFieldWindow(_windowStack, _toasts, before)
        {
            HeaderIds = "enter_nickname.nickname.header", DescriptionIds = "enter_nickname.nickname.label", DescriptionIdsParams = [$"{_MIN_NAME_LENGTH}"],
            MaxCharactersLimit = _MAX_NAME_LENGTH, MinCharactersLimit = _MIN_NAME_LENGTH,
            Check = name => name == before ? Task.FromResult(new Result<bool>(true)) : _names.CommanderValidateName(name),
            Save = name => name == before ? Task.FromResult(Result.Ok) : _commander.ChangeName(name),
        }.Ask();
        if (name != null && name != before) _analytics.Send(_analytics.GamePreparationEvents.ChangeProfileName(GamePreparationEvents.ProfileAction.Change));
        HighlightChangeNick = false;
        OnChange?.Invoke();
    }

    public void OpenSelectAvatarGroup()
    {
        if (SelectAvatarMode) return;
        _analytics.Send(_analytics.GamePreparationEvents.ChangeProfileAvatar(GamePreparationEvents.ProfileAction.View));
        SelectAvatarMode = true;
        _backButton.PushRestoreAction(CancelAndCloseSelectAvatarGroup);
        _rootPanel.BottomBar.SwitchTo(_customBottomBar).Forget();
        Refresh();
    }

    public void AvatarButtonClicked(int avatarNumber)
    {
        SelectedAvatarId = Avatars[avatarNumber].Id;
        Refresh();
    }

    public void CancelAndCloseSelectAvatarGroup()
    {
        CloseSelectAvatarGroup();
        Refresh();
    }

    public void OpenPrimeShop()
    {
        _analytics.Send(_analytics.SettingsEvents.ProfileInfoButtonEvent("Prime"));
        _navigation.OpenShop(ShopSceneParameters.Mode.SUBSCRIPTIONS);
    }

    public void OpenJoinGuildPanel()
    {
        if (!CanJoinGuild)
        {
            _toasts.Show(new Toast { Description = "onboard.content.guild.locked" });
            return;
        }
        _analytics.Send(_analytics.SettingsEvents.ProfileInfoButtonEvent("Guild"));
        _navigation.OpenGuild(GuildsScenePanelTab.LIST);
    }

    public void OpenBattlePassPanel() => _navigation.OpenBattlePassPanel(new BattlePassSceneParameters());

    async Task<Result> SaveAvatar()
    {
        _analytics.Send(_analytics.GamePreparationEvents.ChangeProfileAvatar(GamePreparationEvents.ProfileAction.Change));
        var saved = await _commander.ChangeAvatar(SelectedAvatarId);
        CancelAndCloseSelectAvatarGroup();
        return saved;
    }

    /// <summary>Whatever the server tells meanwhile, the picked portrait stays while the grid is open.</summary>
    void Refresh()
    {
        if (!SelectAvatarMode) SelectedAvatarId = Commander.AvatarId;
        _saveButton.Config.Enabled = SelectedAvatarId != Commander.AvatarId;
        _customBottomBar.NotifyChanges();
        OnChange?.Invoke();
    }

    void CloseSelectAvatarGroup()
    {
        if (!SelectAvatarMode) return;
        SelectAvatarMode = false;
        _backButton.RemoveRestoreAction(CancelAndCloseSelectAvatarGroup);
        if (_rootPanel.BottomBar.TargetPanel == _customBottomBar) _rootPanel.BottomBar.SwitchTo(_bottomBar).Forget(); // another screen may have brought its own
    }
}
