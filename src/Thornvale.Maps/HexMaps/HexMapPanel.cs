using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Maps;
using Thornvale.Maps.HexMaps.Details;
using Thornvale.Maps.HexMaps.Stars;
using Field = Thornvale.Core.Model.Config.HexMapTileConfig.FieldType;

namespace Thornvale.Maps.HexMaps;

/// <summary>The map of a region: which place is selected, what it offers, and what a click on another one does.</summary>
public sealed partial class HexMapPanel : SelectableModelBase
{
    const float RefreshDelay = .5f;

    readonly HexMapService _hexMapService;
    readonly GameConfig _config;
    readonly RegionService _regionService;
    readonly UnlockedContents _contents;
    readonly ApplicationNavigation _navigation;
    readonly NavigationManager _navigationManager;
    readonly BackButtonManager _backButtonManager;
    readonly ToastManager2 _toasts;
    readonly LocalizationManager _texts;
    readonly AnalyticsManager _analytics;
    readonly InGameNotificationsService _notifications;
    readonly MainLoop _loop;
    readonly IOnboardingState _onboarding;
    readonly BattleHexDetailPanel _battle;
    readonly PlaceHexDetailPanel _place;
    readonly ProcessingPanelHelper _processing;
    bool _isActive, _isSuppressed;

    /// <summary>The map looks as it did at the last visit: the server has not told yet what has changed.</summary>
    bool _isOld;

    public HexMapPanel(HexMapService hexMapService, GameConfig config, RegionService regionService, UnlockedContents contents, ApplicationNavigation navigation,
        BackButtonManager backButtonManager, ToastManager2 toasts, LocalizationManager texts, AnalyticsManager analytics,
        InGameNotificationsService notifications, StarsRewardsPanel starsRewardsPanel, BattleHexDetailPanel battle, PlaceHexDetailPanel place,
        MainLoop loop, IOnboardingState onboarding, NavigationManager navigationManager, ProcessingPanelHelper processing)
    {
        (_hexMapService, _config, _regionService, _contents) = (hexMapService, config, regionService, contents);
        (_navigation, _backButtonManager, _toasts, _texts, _analytics) = (navigation, backButtonManager, toasts, texts, analytics);
        (_notifications, _loop, _onboarding, _battle, _place, StarsRewardsPanel) = (notifications, loop, onboarding, battle, place, starsRewardsPanel);
        (_navigationManager, _processing) = (navigationManager, processing);
        battle.CloseClicked = place.CloseClicked = DeactivateHexAction;
        battle.EngageClicked = StartBattleAction;
        place.OpenRegionClicked = () => _navigation.OpenCutscene($"cutscene_{HexMapState!.Id}");
        place.GoToClicked = tile => _contents.GoTo(tile.Tags);
    }

    public event Action? OnChange;

    /// <summary>Words over a place, such as why nobody can go there.</summary>
    public event Action<string, string>? OnFloatingText;

    public StarsRewardsPanel StarsRewardsPanel { get; }

    /// <summary>What leads the battle: the scene, which may leave it to a lesson.</summary>
    public Action<HexMapConfig, HexMapTileConfig, HexMapState>? StartBattle { get; set; }
    public Action<string>? HexClicked { get; set; }

    public HexMapState? HexMapState { get; private set; }

    /// <summary>The selected place; empty for none.</summary>
    public string ActiveHexName { get; private set; } = "";
    public string ScrollToHex { get; private set; } = "";

    /// <summary>The panel that tells of the selected place.</summary>
    public HexDetailPanel? Details { get; private set; }

    /// <summary>
    /// Where a hand shows newcomers new ways, whoever has come for a place that is still closed the way there, and whoever has come for a chest the
    /// stars that it takes.
    /// </summary>
    public HexMapTileConfig? NextStop
    {
        get
        {
            if (InTutorial || StarsRewardsPanel.PointsAtChest) return null;
            if (StarsRewardsPanel.MissingStars == 0 && !IsTooEarly) return HexMapState!.Difficulty == Difficulty.NORMAL
                ? Map.Tiles.Find(tile => tile.Tags.Contains(TileTags.Hand) && tile.Name != ActiveHexName && LeadsOn(tile)) : null;
            var place = Map.Tiles.Find(LeadsOn) ??
                Map.Tiles.Find(tile => tile.Type == Field.Battle && IsOpen(tile) && HexMapState!.GetGradeCompletion(tile.Name) < Map.MaxStarsPerBattleCount);
            return place?.Name == ActiveHexName ? null : place;
        }
    }

    /// <summary>The player has come for a place to which no way leads yet.</summary>
    bool IsTooEarly => ActiveHexName != ScrollToHex;

    /// <summary>It lies below the ground.</summary>
    public bool IsRift => Map.MapType == MapType.DUNGEON;

    HexMapConfig Map => _config.HexMapsConfig.GetHexMapConfig(HexMapState!.Id)!;
    HexMapKey Key => new(HexMapState!.Id, HexMapState.Difficulty);

    bool IsOpen(HexMapTileConfig tile) => HexMapState!.GetStatus(tile.Name) == HexMapState.FieldStatus.VISIBLE;

    /// <summary>New ways begin behind a place where the player has not been.</summary>
    bool LeadsOn(HexMapTileConfig tile) => tile.Type != Field.Impassable && IsOpen(tile) && HexMapState!.GetGradeCompletion(tile.Name) < 0 &&
        Map.GetHexTileNeighbours(tile.Axial).Any(other => HexMapState.GetStatus(other.Name) == HexMapState.FieldStatus.HIDDEN);

    public async Task Initialize(HexMapKey key, string activeHexName)
    {
        _isOld = _hexMapService.Knows(key);
        HexMapState = await _processing.During(() => _hexMapService.GetHexMapState(key)); // until then the player may still see another one
        var isLastOpen = HexMapState.GetGradeCompletion(HexMapState.LastHex) < 0;
        if (_onboarding.IsActive) activeHexName = ""; // the lesson leads
        else if (activeHexName.Length == 0 && isLastOpen) activeHexName = HexMapState.LastHex; // the player sees at once what awaits him
        var tile = Map.GetHexTileConfig(activeHexName);
        ScrollToHex = tile?.Name ?? "";
        ActiveHexName = tile != null && HexMapState.GetStatus(tile.Name) == HexMapState.FieldStatus.VISIBLE ? tile.Name : "";
        StarsRewardsPanel.Setup(HexMapState);
        Arrive(key, wasKnown: _isOld).Forget();
        if (ActiveHexName.Length > 0) Visit(ActiveHexName);
        _regionService.VisitRegion(key.Id, key.Difficulty);
        _isSuppressed = false;
        ValidateModel();
    }

    /// <summary>
    /// What a battle has opened meanwhile opens before the player's eyes. Until he has arrived, the way back to this map still names the place that
    /// he came for.
    /// </summary>
    async Task Arrive(HexMapKey key, bool wasKnown)
    {
        var isNew = !_isActive;
        await _loop.Until(() => !_navigationManager.InTransition);
        if (wasKnown)
        {
            await _loop.Delay(RefreshDelay);
            await _hexMapService.RefreshHexMapState(key);
        }
        else if (isNew) ValidateModel(); // the server has just told how it looks
        if (_isActive && StarsRewardsPanel.MissingStars is > 0 and var missing)
            _toasts.Show(new Toast { Description = "hexmap.stars.missing", DescriptionParameters = [$"{missing}"] });
    }

    public override void Selected()
    {
        _isActive = true;
        if (!_navigationManager.InTransition) LeadBackHere(); // the player has chosen it in place of the list
        base.Selected();
    }

    public override void Deselected()
    {
        _isActive = false;
        base.Deselected();
    }

    /// <summary>The server has told how the map looks now.</summary>
    public void RefreshedHexState(HexMapState state)
    {
        var before = HexMapState!;
        (HexMapState, _isOld) = (state, false);
        StarsRewardsPanel.Setup(state);
        if (IsTooEarly && state.GetStatus(ScrollToHex) == HexMapState.FieldStatus.VISIBLE)
        {
            ActiveHexName = ScrollToHex; // the way there has opened since
            Visit(ActiveHexName);
        }
        foreach (var tile in Map.Tiles.Where(tile => before.GetGradeCompletion(tile.Name) < 0 && state.GetGradeCompletion(tile.Name) >= 0))
            if (_config.PickItemHexActionsConfig.GetActionConfig(tile.ActionId) is { } found)
                OnFloatingText?.Invoke(tile.Name, _texts.GetText($"floating_text.{found.GameItemName}", _texts.FormatAsNumber(found.Amount)));
        if (_isActive && !_onboarding.IsActive && Map.GetHexTileConfig(ActiveHexName) is { Type: Field.Battle } battle &&
            before.GetGradeCompletion(battle.Name) < 0 && state.GetGradeCompletion(battle.Name) >= 0) GoOnFrom(battle);
        ValidateModel();
    }

    /// <summary>
    /// A first victory leads to the next battle, and the last one to the gate with the story's end. Where something else lies behind it, the whole map is
    /// free to see.
    /// </summary>
    void GoOnFrom(HexMapTileConfig battle)
    {
        var next = Map.GetHexTileNeighbours(battle.Axial).FirstOrDefault(tile => (tile.Type == Field.Battle || tile.ActionId == TileTags.ContentFinished) &&
            HexMapState!.GetStatus(tile.Name) == HexMapState.FieldStatus.VISIBLE && HexMapState.GetGradeCompletion(tile.Name) < 0);
        ActiveHexName = ScrollToHex = next?.Name ?? "";
        if (next != null) Visit(next.Name);
    }

    /// <summary>Shows what the selected place offers.</summary>
    void ValidateModel()
    {
        var tile = Map.GetHexTileConfig(ActiveHexName);
        if (tile == null) (ActiveHexName, Details) = ("", null);
        else if (!_isSuppressed) ShowDetails(tile);
        if (_isActive)
        {
            LeadBackHere();
            if (IsTooEarly && !_isOld) _toasts.Show(new Toast { Description = "path_of_destiny.hexmap.toast" });
        }
        OnChange?.Invoke();
    }

    void LeadBackHere() => _backButtonManager.SetActiveFeature(ApplicationFeatures.HEX_MAP,
        new HexSceneParameters(HexMapState!.Id, HexMapState.Difficulty, ActiveHexName)
        {
            ViewType = HexSceneParameters.Mode.MAP, PointsAtChest = StarsRewardsPanel.IsWanted, // also when he comes back from a battle for its stars
        });

    void ShowDetails(HexMapTileConfig tile)
    {
        switch (tile.Type)
        {
            case Field.Battle when IsJustWon(tile):
                Details = null;
                break;
            case Field.Battle:
                _battle.Setup(tile, HexMapState!, disableNonEssentialButtons: _onboarding.IsActive);
                Details = _battle;
                break;
            case Field.UnlockContent when _contents.NeedsIntroduction(tile.Tags):
                Details = null;
                Introduce(tile).Forget();
                break;
            case Field.UnlockContent when _contents.IsIntroducing: // the map has changed meanwhile
                break;
            case Field.Empty or Field.OpenRegion or Field.UnlockContent:
                _place.Setup(tile, HexMapState!);
                Details = _place;
                break;
        }
    }

    /// <summary>The player comes from his first victory there. What follows, the server tells.</summary>
    bool IsJustWon(HexMapTileConfig battle) => _isOld && battle.Name == HexMapState!.LastHex && HexMapState.GetGradeCompletion(battle.Name) < 0 &&
        _regionService.GetRegion(Key.Id, Key.Difficulty)?.CompletedGrades > StarsRewardsPanel.CurrentStars;

    /// <summary>The player comes to something that has just opened.</summary>
    async Task Introduce(HexMapTileConfig tile)
    {
        if (!await _contents.Introduce(tile, HexMapState!.Id)) ValidateModel();
    }

    public void HexClickedAction(string hexName)
    {
        var tile = Map.GetHexTileConfig(hexName)!;
        if (HexMapState!.GetStatus(hexName) == HexMapState.FieldStatus.HIDDEN)
        {
            OnFloatingText?.Invoke(hexName, _texts.GetText("hexmap.floating_text.unexplored"));
            Report(GamePreparationEvents.HexMapFieldType.UNEXPLORED);
        }
        else if (tile.Type == Field.Impassable)
        {
            OnFloatingText?.Invoke(hexName, _texts.GetText("hexmap.floating_text.blocker"));
            Report(GamePreparationEvents.HexMapFieldType.IMPASSABLE);
        }
        else
        {
            if (hexName != ActiveHexName) _notifications.ClearNotification<NewTimeRecordNotificationDetails>();
            ActiveHexName = ScrollToHex = hexName;
            HexClicked?.Invoke(hexName);
            ValidateModel();
            Visit(hexName);
            Report(tile.Type switch
            {
                Field.Empty => GamePreparationEvents.HexMapFieldType.EMPTY,
                Field.Battle => GamePreparationEvents.HexMapFieldType.BATTLE,
                Field.OpenRegion => GamePreparationEvents.HexMapFieldType.OPEN_REGION,
                Field.UnlockContent => GamePreparationEvents.HexMapFieldType.UNLOCK_CONTENT,
                _ => "UNKNOWN_FIELD_TYPE",
            });
        }

        void Report(string fieldType) => _analytics.Send(_analytics.GamePreparationEvents.HexClickEvent(Map.Id, hexName, tile.ActionId, fieldType, tile.Axial,
            HexMapState!.Difficulty, Map.MapType == MapType.DUNGEON ? BattleType.DUNGEON : BattleType.HEX_MAP));
    }

    /// <summary>The answer comes as a new state; a refused one changes nothing.</summary>
    void Visit(string hexName) => _hexMapService.HexMapVisitHexTile(Key, hexName).Forget();

    public void DeactivateHexAction()
    {
        ActiveHexName = ScrollToHex = "";
        ValidateModel();
    }

    void StartBattleAction()
    {
        _notifications.ClearNotification<NewTimeRecordNotificationDetails>();
        StartBattle?.Invoke(Map, Map.GetHexTileConfig(ActiveHexName)!, HexMapState!);
    }
}
