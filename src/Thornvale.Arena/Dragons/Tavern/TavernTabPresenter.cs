using Thornvale.Client.Services.Dragons;

namespace Thornvale.Arena.Dragons;

public sealed class TavernTabPresenter : PanelBase<TavernTab>
{
    [SceneField] Figure[] _guests = [];
    [SceneField] Text _currentMaxLevel = null!;
    [SceneField] ChangePreviewBarPresenter _progress = null!;
    [SceneField] SignButton _infoButton = null!;
    [SceneField] SceneObject _levelPanel = null!;
    [SceneField] ClaimAllBar _claimAll = null!;
    [SceneField] ActionButton _getTavernPassButton = null!;
    [SceneField] SceneObject _tavernPassIcon = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _running = null!, _offered = null!, _locked = null!;
    [SceneField] TavernLevelUpBannerComponent _levelUpComponent = null!;
    [SceneField] LessonPointer _lesson = null!;
    [Inject] SoundsManager _sounds = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;
    ISoundEffect? _tavernLoop;

    public override void Initialize()
    {
        var missions = new PresenterMap();
        missions.Register<ActiveTavernMissionData>(new PresenterFactory<ActiveTavernMissionPresenter>(_running, Object));
        missions.Register<InactiveTavernMissionData>(new PresenterFactory<InactiveTavernMissionPresenter>(_offered, Object));
        missions.Register<LockedTavernMission>(new PresenterFactory<LockedTavernMissionPresenter>(_locked, Object));
        _list.SetPresenters(missions, keepEqual: true);
        _list.LengthOf = mission => mission switch
        {
            ActiveTavernMissionData { ReadyForClaim: true } => ActiveTavernMissionPresenter.ReadyHeight,
            ActiveTavernMissionData => ActiveTavernMissionPresenter.RunningHeight,
            InactiveTavernMissionData => InactiveTavernMissionPresenter.Height,
            _ => LockedTavernMissionPresenter.Height,
        };
    }

    protected override void BindModel()
    {
        _sounds.PlayMusic(Music.Tavern);
        _tavernLoop = _sounds.PlayGameplaySound(GameplaySound.TavernAmbienceLoop);
        DisposeOnUnbind(_infoButton.Subscribe(Model.ShowInfo));
        DisposeOnUnbind(_getTavernPassButton.Subscribe(Model.UnlockTavernPass));
        DisposeOnUnbind(_claimAll.Subscribe(Model.MissionsList.ClaimAll));
        Follow(Model.MissionsList, ShowMissions);
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        _tavernLoop?.Dispose();
        _tavernLoop = null;
        _lesson.PointAt(null);
        _list.Clear();
    }

    public override void Activate()
    {
        base.Activate();
        if (HasModel) RefreshHighlight(); // the missions have their places, and a lesson can point at them
    }

    void Refresh()
    {
        _currentMaxLevel.Value = _texts.FormatAsScope(Model.AdventureLevel, Model.MaxAdventureLevel);
        _progress.Value = Model.MaxLevelReached ? 1 : Model.FinishedMissionsCount / (float)Math.Max(1, Model.RequiredMissionsCount);
        _progress.Label = Model.MaxLevelReached
            ? _texts.GetText("dragons.max_level_label") : _texts.FormatAsScope(Model.FinishedMissionsCount, Model.RequiredMissionsCount);
        _getTavernPassButton.Object.SetActive(Model.CanBuyPass);
        _tavernPassIcon.SetActive(Model.PassActive);
        ShowGuests();
        if (Model.NewLevel > 0) _levelUpComponent.Show(Model.NewLevel);
        Model.NewLevelShown();
        RefreshHighlight();
    }

    /// <summary>Who has gone leaves his place empty, and who comes home pops up behind the counter.</summary>
    void ShowGuests()
    {
        string[] home = [.. Model.Guests.Where(look => _assets.Has(typeof(FigureData), look))];
        foreach (var (index, figure) in _guests.Index())
        {
            var look = index < home.Length ? _assets.Get<FigureData>(home[index]) : null;
            if (figure.Data == look) continue;
            figure.Data = look;
            var place = figure.Rect.AnchoredPosition;
            figure.Rect.MoveTo(place with { Y = 0 }, .35f).From(place with { Y = -220 }).Ease(Eases.OutBack).Delay(index * .08f);
        }
    }

    void ShowMissions()
    {
        var missions = Model.MissionsList;
        _claimAll.Show(missions.CompletedCount, _list.Rect);
        _list.ScrollView!.Enabled = !missions.TutorialEnabled;
        _list.SetContent(missions.Missions, TavernMissionsList.KeyOf);
        RefreshHighlight();
    }

    void RefreshHighlight()
    {
        var missions = Model.MissionsList.Missions.Select(mission => _list.GetView(TavernMissionsList.KeyOf(mission))?.Object.Get<ITavernMissionView>());
        var target = Model.Highlight == TavernTab.HighlightType.ADVENTURE_LEVEL ? _levelPanel : missions.Select(mission => mission?.Find(Model.Highlight))
            .FirstOrDefault(part => part != null);
        _lesson.PointAt(target, TutorialHandPointerHelper.BOTTOM_LEFT_TO_CENTER,
            beside: Model.Highlight is TavernTab.HighlightType.SELECT_TEAM or TavernTab.HighlightType.CLAIM ? null : target);
    }
}
