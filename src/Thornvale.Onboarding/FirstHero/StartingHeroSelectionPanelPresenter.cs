using static Thornvale.Client.Analytics.GamePreparationEvents;
using static Thornvale.Onboarding.FirstHero.StartingHeroSelectionPanel;

namespace Thornvale.Onboarding.FirstHero;

public sealed class StartingHeroSelectionPanelPresenter : PanelBase<StartingHeroSelectionPanel>
{
    /// <summary>Every change of places takes as long. Words leave in its first half, and others come in its second.</summary>
    const float Time = .5f, Half = Time / 2;
    const float Joy = 1.4f, LongestWait = 3;
    /// <summary>The light of a fire that nobody sees.</summary>
    const float Embers = .4f;

    /// <summary>How far the sail moves when the player turns to another hero, and how often.</summary>
    const float Parallax = 24;
    const int MaxBackgroundMoves = 2;

    /// <summary>In the order in which they came.</summary>
    [SceneField] StartingHeroPresenter[] _heroes = [];
    /// <summary>Where they stand, by <see cref="SlotId"/>: around the fire, and with one of them in front.</summary>
    [SceneField] RectTransform[] _heroSlots = [], _detailsHeroSlots = [];
    [SceneField] ShadowPlay _play = null!;
    [SceneField] RectTransform _fire = null!;
    [SceneField] Image _firelight = null!;
    [SceneField] CanvasGroup _panelHeader = null!, _panelDescription = null!, _heroDescription = null!, _bottomBar = null!;
    [SceneField] LocalizableText _class = null!, _faction = null!, _words = null!;
    [SceneField] ImageFromBundle2 _classIcon = null!, _factionIcon = null!;
    [SceneField] SignButton _leftButton = null!, _rightButton = null!;
    [SceneField] ActionButton _backButton = null!, _statsButton = null!, _chooseButton = null!;
    [SceneField] SwipeDetector _swipeDetector = null!;
    [SceneField] ParticleEmitter _particleEffect = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] SoundsManager _sounds = null!;
    [Inject] AnalyticsManager _analytics = null!;
    [Inject] OnboardingAnalyticsHelper _onboardingAnalytics = null!;
    readonly Dictionary<string, StartingHeroPresenter> _figures = [];
    Sequence? _transition;
    int _backgroundPos;

    StartingHeroPresenter InFront => _figures[Model.SelectedHero.CreatureConfigId];

    protected override void Awake()
    {
        _swipeDetector.OnSwipeLeft += () => Page(Model.SwitchHeroRight);
        _swipeDetector.OnSwipeRight += () => Page(Model.SwitchHeroLeft);
    }

    protected override void BindModel()
    {
        DisposeOnUnbind(_leftButton.Subscribe(() => Page(Model.SwitchHeroLeft)));
        DisposeOnUnbind(_rightButton.Subscribe(() => Page(Model.SwitchHeroRight)));
        DisposeOnUnbind(_backButton.Subscribe(Back));
        DisposeOnUnbind(_chooseButton.Subscribe(Choose));
        DisposeOnUnbind(_statsButton.Subscribe(ShowStats));
        Model.OnStateChanged += HandleTransitions;
        foreach (var (hero, figure, place) in Model.StartingHeroes.Zip(_heroes, _heroSlots))
        {
            _figures[hero.CreatureConfigId] = figure;
            figure.Setup(hero, () => Click((SlotId)Array.IndexOf(Model.StartingHeroes, hero)));
            figure.Place(place);
        }
        _play.Setup(Model.StartingHeroes);
        (_fire.AnchoredPosition, _firelight.Alpha, _play.Rect.AnchoredPosition, _backgroundPos) = (default, 1, _play.Rect.AnchoredPosition with { X = 0 }, 0);
        foreach (var group in (CanvasGroup[])[_panelHeader, _panelDescription]) Show(group, true);
        foreach (var group in (CanvasGroup[])[_heroDescription, _bottomBar]) Show(group, false);
        _analytics.Send(_analytics.GamePreparationEvents.BonfireScreenEvent(BonfireScreenAction.VIEW, "none"));
        _onboardingAnalytics.Send("bonfire_start");
    }

    protected override void UnbindModel()
    {
        Model.OnStateChanged -= HandleTransitions;
        _transition?.Kill();
        _play.CleanUp();
        foreach (var figure in _heroes) figure.CleanUp();
    }

    /// <summary>The curtain rises when everybody is there.</summary>
    public override async Task Show(IPresenter? previous, CancellationToken cancel)
    {
        _sounds.PlayMusic(Music.Tutorial);
        var limit = Game.Loop.Delay(LongestWait, cancel);
        await Game.Loop.Until(() => limit.IsCompleted || _heroes.All(figure => figure.IsReady), cancel);
        await base.Show(previous, cancel);
    }

    // What the player does

    Task Click(SlotId slot)
    {
        if (Model.CurrentState == State.SELECTION)
        {
            Model.SelectHero(slot);
            _analytics.Send(_analytics.GamePreparationEvents.BonfireScreenEvent(BonfireScreenAction.CLICK, Model.SelectedHero.CreatureConfigId));
        }
        else if (Model.CurrentState == State.DETAILS)
        {
            if (slot == SlotId.Middle) return ShowStats();
            Page(slot == SlotId.Right ? Model.SwitchHeroRight : Model.SwitchHeroLeft);
        }
        return Task.CompletedTask;
    }

    Task ShowStats()
    {
        Report(BonfireHeroAction.INFO);
        return Model.OpenDetails();
    }

    void Page(Action turn)
    {
        if (Model.CurrentState != State.DETAILS) return; // a swipe around the fire
        turn();
        Report(BonfireHeroAction.CHANGE);
    }

    void Back()
    {
        Report(BonfireHeroAction.BACK);
        Model.BackToSelection();
    }

    void Choose()
    {
        Report(BonfireHeroAction.CHOOSE);
        Model.ConfirmHero();
    }

    void Report(string action)
    {
        _analytics.Send(_analytics.GamePreparationEvents.BonfireHeroEvent(action, Model.SelectedHero.CreatureConfigId));
        _onboardingAnalytics.Send("bonfire_heroChoose");
    }

    // What follows

    void HandleTransitions()
    {
        if (Model.CurrentState == State.SELECTION_TO_DETAILS) Report(BonfireHeroAction.VIEW);
        _transition = Model.CurrentState switch
        {
            State.SELECTION_TO_DETAILS => StepForward(),
            State.DETAILS_TO_SELECTION => StepBack(),
            State.DETAILS_TO_DETAILS => ChangePlaces(),
            State.DETAILS_TO_CONFIRMATION => Rejoice(),
            _ => ComeToRest(),
        };
        _transition.OnComplete(Model.FinishTransition);
    }

    Sequence StepForward()
    {
        Describe();
        Image.DrawAhead(_heroDescription.Object);
        Image.DrawAhead(_bottomBar.Object);
        return Move(_detailsHeroSlots)
            .Insert(0, _fire.MoveYTo(-_fire.Size.Y, Time).Ease(Eases.InQuad)).Insert(0, _firelight.FadeTo(Embers, Time))
            .Insert(0, Fade(_panelDescription, false))
            .Insert(Half, Fade(_heroDescription, true)).Insert(Half, Fade(_bottomBar, true));
    }

    Sequence StepBack() => Move(_heroSlots)
        .Insert(0, _fire.MoveYTo(0, Time).Ease(Eases.OutQuad)).Insert(0, _firelight.FadeTo(1, Time))
        .Insert(0, Fade(_heroDescription, false)).Insert(0, Fade(_bottomBar, false))
        .Insert(Half, Fade(_panelDescription, true));

    Sequence ChangePlaces() => Move(_detailsHeroSlots)
        .Insert(0, LookAside(Model.SelectedSlotId == SlotId.Right ? 1 : -1))
        .Insert(0, _heroDescription.FadeTo(0, Half)).Insert(Half, Describe).Insert(Half, _heroDescription.FadeTo(1, Half));

    /// <summary>Everybody goes to the place that the model has for him. Who stands nearer hides the others.</summary>
    Sequence Move(RectTransform[] places)
    {
        _sounds.PlayNextHeroSelectionSound();
        var inFront = places == _detailsHeroSlots;
        var move = new Sequence().Insert(0, _play.Recast(inFront ? Model.SelectedHero : null, Time));
        foreach (var (hero, place) in Model.StartingHeroes.Zip(places).OrderByDescending(pair => pair.Second.AnchoredPosition.Y))
        {
            var figure = _figures[hero.CreatureConfigId];
            figure.Object.ToFront();
            move.Insert(0, figure.Move(place, named: !inFront || figure == InFront, Time));
        }
        return inFront ? move.Insert(Half, () => InFront.Greet()) : move;
    }

    /// <summary>After some steps to the same side the sail only springs back.</summary>
    Tween LookAside(int way)
    {
        var sail = _play.Rect;
        if (Math.Abs(_backgroundPos + way) > MaxBackgroundMoves) return sail.Punch(new(-way * Parallax, 0), Time, swings: 1);
        _backgroundPos += way;
        return sail.MoveXTo(-_backgroundPos * Parallax, Time).Ease(Eases.InOutQuad);
    }

    void Describe()
    {
        var hero = Model.SelectedHero;
        _class.IDS = _texts.SaidOf(LocalizationHelper.CreatureName(hero.CreatureConfigId), LocalizationHelper.CreatureClass(hero.Class));
        _classIcon.Setup($"class_{hero.Class}".ToLowerInvariant());
        _faction.IDS = LocalizationHelper.CreatureFactionName(hero.Faction);
        _factionIcon.Setup(AssetPaths.FactionIcon(hero.Faction, small: true));
        _words.IDS = Model.SelectedHeroDescription;
    }

    /// <summary>Who is chosen is glad, and his shadow has won already.</summary>
    Sequence Rejoice()
    {
        _sounds.PlayHeroSelectionSound(Model.SelectedHero.CreatureConfigId);
        InFront.Rejoice();
        _particleEffect.Play();
        _play.Win();
        return new Sequence().Insert(0, Fade(_panelHeader, false)).Insert(0, Fade(_heroDescription, false)).Insert(0, Fade(_bottomBar, false)).Interval(Joy);
    }

    /// <summary>The choice has failed.</summary>
    Sequence ComeToRest()
    {
        InFront.Rest();
        _play.Fight();
        return new Sequence().Insert(0, Fade(_panelHeader, true)).Insert(0, Fade(_heroDescription, true)).Insert(0, Fade(_bottomBar, true));
    }

    static void Show(CanvasGroup group, bool visible)
    {
        group.Alpha = visible ? 1 : 0;
        group.Object.SetActive(visible);
    }

    static Tween Fade(CanvasGroup group, bool visible)
    {
        if (visible) group.Object.SetActive(true);
        var fade = group.FadeTo(visible ? 1 : 0, Half);
        return visible ? fade : fade.OnComplete(() => group.Object.SetActive(false));
    }
}
