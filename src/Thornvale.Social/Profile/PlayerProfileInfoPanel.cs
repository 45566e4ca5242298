using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Arena;
using Thornvale.Client.Services.BattlePass;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Shop;

namespace Thornvale.Social.Profile;

/// <summary>The player himself: his name, his portrait, his deeds, and what waits for him. While he chooses a portrait, the bar below offers to keep it.</summary>
public sealed class PlayerProfileInfoPanel(Gamestate gamestate, GameConfig config, GuildDetails guild, PvpArena arena, BattlePassService battlePass,
    CommanderService commander, NameValidationService names, ApplicationNavigation navigation, NavigationManager features, ActiveFeaturesService switches,
    ShopShelves shelves, BackButtonManager backButton, RootPanel rootPanel, BottomBar bottomBar, WindowStack windowStack, ToastManager2 toasts,
    AnalyticsManager analytics, SignalBus signals, IServerClock clock) : SelectableModelBase, IProfileTab, IChanges
{
    const int _MAX_NAME_LENGTH = 12, _MIN_NAME_LENGTH = 3;

    CustomButton SaveButton => field ??= new(SaveAvatar, ButtonConfigHelper.Ok("profile.save_portrait"));
    CustomActionBottomBar CustomBottomBar => field ??= new(ApplicationFeatures.PLAYER_PROFILE, navigation, analytics, SaveButton);

    public event Action? OnChange;

    public PlayerProfileTab Tab => PlayerProfileTab.INFO;
    public bool SelectAvatarMode { get; private set; }
    /// <summary>A quest asks for a name.</summary>
    public bool HighlightChangeNick { get; set; }
    public bool CanClaimBattlePassRewards { get; private set; }

    public PlayerCommander Commander => gamestate.Commander;
    public int UserId => gamestate.HeroId;
    public GuildDetails Guild { get; } = guild;
    public string LeagueId => arena.Current.CurrentLeagueId;
    /// <summary>The newest first: whoever has just won one looks for it. Another one waits for the next visit, lest the others move under the mouse.</summary>
    public IReadOnlyList<ProfileAvatar> Avatars { get; private set; } = [];
    /// <summary>The one that he wears, or has picked from the grid.</summary>
    public int SelectedAvatarId { get; private set; }

    /// <summary>The player with the portrait that is shown, as others would see him.</summary>
    public ProfileInfo Profile
    {
        get
        {
            var profile = Commander.ToProfileInfo(gamestate.SpecialItems, LeagueId);
            profile.Avatar = gamestate.SpecialItems.FindByAvatarId(SelectedAvatarId);
            return profile;
        }
    }

    /// <summary>Those who fought last, as they look.</summary>
    public IEnumerable<string> Team => gamestate.HeroCollection.UsedLast.Select(hero => hero.AppearanceId);

    public bool HasGuild => !string.IsNullOrEmpty(Commander.ClanId);
    public bool CanJoinGuild => gamestate.OnBoardProgress.IsUnlocked(ContentType.GUILD);
    public bool HasBattlePass => features.Exists(ApplicationFeatures.BATTLE_PASS);
    public bool HasPrimeStatus => switches.IsFeatureActive(Features.SUBSCRIPTIONS);
    public bool CanBuyPrime => PrimeId == null && shelves.HasSubscriptions && !switches.IsFeatureActive(Features.DISABLE_SHOP);

    /// <summary>The subscription that runs, or the golden one for days of prime without any; null for none.</summary>
    public string? PrimeId
    {
        get
        {
            var active = switches.IsFeatureActive(Features.DISABLE_SHOP) ? null : gamestate.Subscriptions.GetActiveSubscriptionId(clock.CurrentServerTime);
            if (!string.IsNullOrEmpty(active)) return config.SubscriptionsConfig.Find(offer => offer.Id == active || offer.TrialId == active)?.Id ?? active;
            return Commander.VipBoost is { Active: true } ? "prime_gold" : null;
        }
    }

    /// <summary>In seconds; 0 for one without an end.</summary>
    public long PrimeLeft => Commander.VipBoost is { Perpetual: false } boost ? Math.Max(0, boost.Time - clock.CurrentServerTime) : 0;

    public override void Selected()
    {
        Avatars = [.. gamestate.SpecialItems.ProfileAvatars.AllItemsEnumerable.Reverse()];
        SelectedAvatarId = Commander.AvatarId;
        CanClaimBattlePassRewards = battlePass.HasAnyUnclaimedRewards;
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Refresh));
    }

    public override void Deselected()
    {
        CloseSelectAvatarGroup();
        base.Deselected();
    }

    public async Task OpenNickInput()
    {
        analytics.Send(analytics.GamePreparationEvents.ChangeProfileName(GamePreparationEvents.ProfileAction.View));
        var before = commander.GetPlayerName();
        var name = await new InputFieldWindow(windowStack, toasts, before)
        {
            HeaderIds = "enter_nickname.nickname.header", DescriptionIds = "enter_nickname.nickname.label", DescriptionIdsParams = [$"{_MIN_NAME_LENGTH}"],
            MaxCharactersLimit = _MAX_NAME_LENGTH, MinCharactersLimit = _MIN_NAME_LENGTH,
            Check = name => name == before ? Task.FromResult(new Result<bool>(true)) : names.CommanderValidateName(name),
            Save = name => name == before ? Task.FromResult(Result.Ok) : commander.ChangeName(name),
        }.Ask();
        if (name != null && name != before) analytics.Send(analytics.GamePreparationEvents.ChangeProfileName(GamePreparationEvents.ProfileAction.Change));
        HighlightChangeNick = false;
        OnChange?.Invoke();
    }

    public void OpenSelectAvatarGroup()
    {
        if (SelectAvatarMode) return;
        analytics.Send(analytics.GamePreparationEvents.ChangeProfileAvatar(GamePreparationEvents.ProfileAction.View));
        SelectAvatarMode = true;
        backButton.PushRestoreAction(CancelAndCloseSelectAvatarGroup);
        rootPanel.BottomBar.SwitchTo(CustomBottomBar).Forget();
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
        analytics.Send(analytics.SettingsEvents.ProfileInfoButtonEvent("Prime"));
        navigation.OpenShop(ShopSceneParameters.Mode.SUBSCRIPTIONS);
    }

    public void OpenJoinGuildPanel()
    {
        if (!CanJoinGuild)
        {
            toasts.Show(new Toast { Description = "onboard.content.guild.locked" });
            return;
        }
        analytics.Send(analytics.SettingsEvents.ProfileInfoButtonEvent("Guild"));
        navigation.OpenGuild(GuildsScenePanelTab.LIST);
    }

    public void OpenBattlePassPanel() => navigation.OpenBattlePassPanel();

    async Task<Result> SaveAvatar()
    {
        analytics.Send(analytics.GamePreparationEvents.ChangeProfileAvatar(GamePreparationEvents.ProfileAction.Change));
        var saved = await commander.ChangeAvatar(SelectedAvatarId);
        CancelAndCloseSelectAvatarGroup();
        return saved;
    }

    /// <summary>Whatever the server tells meanwhile, the picked portrait stays while the grid is open.</summary>
    void Refresh()
    {
        if (!SelectAvatarMode) SelectedAvatarId = Commander.AvatarId;
        SaveButton.Config.Enabled = SelectedAvatarId != Commander.AvatarId;
        CustomBottomBar.NotifyChanges();
        OnChange?.Invoke();
    }

    void CloseSelectAvatarGroup()
    {
        if (!SelectAvatarMode) return;
        SelectAvatarMode = false;
        backButton.RemoveRestoreAction(CancelAndCloseSelectAvatarGroup);
        if (rootPanel.BottomBar.TargetPanel == CustomBottomBar) rootPanel.BottomBar.SwitchTo(bottomBar).Forget(); // another screen may have brought its own
    }
}
