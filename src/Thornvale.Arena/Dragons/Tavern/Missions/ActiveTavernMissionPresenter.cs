using Thornvale.Client.Services.Dragons;

namespace Thornvale.Arena.Dragons;

/// <summary>A team marches along its own progress, or is home again.</summary>
public sealed class ActiveTavernMissionPresenter : PanelBase<ActiveTavernMissionData>, ITavernMissionView
{
    public const float ReadyHeight = 182, RunningHeight = 306;
    const float Gap = 104, RoadStart = 40, RoadLength = 600;

    [SceneField] TavernMissionFace _face = null!;
    [SceneField] SceneObject _ready = null!, _running = null!, _road = null!;
    [SceneField] LocalizableText _missionDuration = null!;
    [SceneField] Text _durationText = null!;
    [SceneField] ActionButton _collectButton = null!, _speedUpButton = null!, _abortButton = null!;
    [SceneField] ChangePreviewBarPresenter _progress = null!;
    [SceneField] RectTransform _team = null!;
    [SceneField] Figure[] _heroes = [];
    [Inject] TavernMissionsList _missions = null!;
    [Inject] DragonsTavernService _tavern = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] Gamestate _gamestate = null!;
    [Inject] IAssets _assets = null!;

    protected override void BindModel()
    {
        var mission = Model;
        _face.Setup(mission, _missions);
        DisposeOnUnbind(_collectButton.Subscribe(() => _missions.ClaimMission(mission)));
        DisposeOnUnbind(_speedUpButton.Subscribe(() => _missions.SpeedUpMission(mission)));
        DisposeOnUnbind(_abortButton.Subscribe(() => _missions.AbortMission(mission)));
        foreach (var (view, shown) in ((SceneObject, bool)[])[(_ready, mission.ReadyForClaim), (_collectButton.Object, mission.ReadyForClaim),
                     (_running, !mission.ReadyForClaim)])
            view.SetActive(shown);
        _durationText.Color = mission.ReadyForClaim ? Palette.Positive : Palette.TextSoft;
        if (mission.ReadyForClaim)
        {
            _missionDuration.IDS = "tavern.adventure_completed";
            return;
        }
        ShowTeam(mission);
        _progress.Reset(mission.Progress(_clock.CurrentServerTime));
        Refresh(_clock.CurrentServerTime);
        DisposeOnUnbind(_clock.Subscribe(Refresh));
    }

    /// <summary>Some may be gone for good.</summary>
    void ShowTeam(ActiveTavernMissionData mission)
    {
        var heroes = _gamestate.HeroCollection.GetCreaturesWithIds(mission.HeroesIds).ToArray();
        foreach (var (index, figure) in _heroes.Index())
        {
            var look = heroes.ElementAtOrDefault(index)?.AppearanceId;
            figure.Data = look != null && _assets.Has(typeof(FigureData), look) ? _assets.Get<FigureData>(look) : null;
            figure.Rect.AnchoredPosition = figure.Rect.AnchoredPosition with { X = -index * Gap };
        }
    }

    void Refresh(long now)
    {
        var (left, progress) = (Model.RemainingTime(now), Model.Progress(now));
        _missionDuration.SetIdsWithParams("tavern.remaining_adventure_time", _texts.FormatAsTimer(left, 3));
        _speedUpButton.SetIconWithValue(_tavern.CalculateSpeedUpPrice(left));
        _progress.Value = progress;
        _team.AnchoredPosition = _team.AnchoredPosition with { X = RoadStart + RoadLength * progress };
    }

    SceneObject? ITavernMissionView.Find(TavernTab.HighlightType highlight) => highlight switch
    {
        TavernTab.HighlightType.PROGRESS => _road,
        TavernTab.HighlightType.CLAIM => _collectButton.Object,
        _ => null,
    };
}
