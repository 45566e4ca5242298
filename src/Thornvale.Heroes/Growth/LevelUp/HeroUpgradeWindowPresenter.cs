using Thornvale.Heroes.Growth.Feeding;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;
using static Thornvale.Heroes.Growth.LevelUp.HeroUpgradeWindow;

namespace Thornvale.Heroes.Growth.LevelUp;

/// <summary>Counts a new level up, value by value. A click anywhere shows the end at once.</summary>
public sealed class HeroUpgradeWindowPresenter : WindowPresenter<HeroUpgradeWindow>
{
    [SceneField] NewHeroCardPresenter _before = null!, _current = null!;
    [SceneField] SummaryLevelIncreasePresenter _levelIncrease = null!;
    [SceneField] HeroGains _gains = null!;
    [SceneField] Button _skipButton = null!;
    [SceneField] ActionButton _ascensionButton = null!, _continueButton = null!, _heroesButton = null!;
    [SceneField] SceneObject _topLevels = null!;
    [SceneField] LocalizableText _growth = null!;
    [SceneField] LessonPointer _lesson = null!;
    [Inject] GameConfig _config = null!;
    [Inject] HeroesScene _heroesScene = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] SoundsManager _sounds = null!;
    Sequence? _animation;

    public override bool CanDefaultClose => !HasModel || !Model.TutorialMode;

    protected override void Close() => Model.ConfirmAction(ActionType.DEFAULT_CLOSE);

    protected override void BindModel()
    {
        base.BindModel();
        var model = Model;
        var (before, after, levels) = (model.HeroBefore, model.HeroAfter, _config.AscensionMaxLevelConfig);
        DisposeOnUnbind(_continueButton.Subscribe(() => model.ConfirmAction(ActionType.DEFAULT_CLOSE)));
        DisposeOnUnbind(_ascensionButton.Subscribe(() => model.ConfirmAction(ActionType.OPEN_ASCENSION_TAB)));
        DisposeOnUnbind(_heroesButton.Subscribe(() => model.ConfirmAction(ActionType.OPEN_HEROES)));
        DisposeOnUnbind(_skipButton.Subscribe(() => { if (!model.TutorialMode) Finish(); }));
        Frame.Closeable = !model.TutorialMode;
        Frame.TitleIds = model.IsAscension ? "heroes.buttons.ascension" : "heroes.buttons.level_up";
        _before.Setup(before);
        _current.Setup(after);
        _current.Card.State = CardState.Selected;
        _gains.Setup(before, after);
        _topLevels.SetActive(model.IsAscension);
        _growth.Object.SetActive(model.IsAscension);
        _growth.SetIdsWithParams("heroes.growth.each_level", _texts.FormatGrowth(after));
        if (model.IsAscension)
        {
            _levelIncrease.Setup(after.Color, levels.GetMaxLevelForAscension(before.Ascension), levels.GetMaxLevelForAscension(after.Ascension));
            _sounds.PlayUISound(UISoundId.ArenaLevelUpHero);
            ShowButtons(true);
        }
        else
        {
            _levelIncrease.Setup(after.Color, before.Level, after.Level);
            Animate(before.Level, after.Level);
        }
    }

    protected override void UnbindModel()
    {
        _animation?.Kill(complete: true); // or the next hero's values would begin in the middle of a jump
        _lesson.PointAt(null);
        base.UnbindModel();
    }

    void Animate(int before, int after)
    {
        ShowButtons(false);
        _animation = new Sequence().Interval(.3f).Append(_levelIncrease.AnimateLevelCollected(before, after)).Append(_gains.Reveal()).Append(Finish);
    }

    void Finish()
    {
        if (!HasModel || Model.IsAscension || _animation == null) return;
        var animation = _animation;
        _animation = null;
        animation.Kill(complete: true);
        _levelIncrease.Setup(Model.HeroAfter.Color, Model.HeroBefore.Level, Model.HeroAfter.Level);
        _gains.Setup(Model.HeroBefore, Model.HeroAfter);
        ShowButtons(true);
        if (!Model.TutorialMode) return;
        Model.OnFinishedAnimation?.Invoke();
        _lesson.PointAt(_continueButton.Object);
    }

    /// <summary>At his top level a hero needs another star, if there is one, or the player another hero.</summary>
    void ShowButtons(bool shown)
    {
        var (hero, levels) = (Model.HeroAfter, _config.AscensionMaxLevelConfig);
        bool top = !Model.IsAscension && hero.Level >= levels.GetMaxLevelForAscension(hero.Ascension);
        _continueButton.Object.SetActive(shown && !top);
        _heroesButton.Object.SetActive(shown && top);
        _ascensionButton.Object.SetActive(shown && top && hero.Ascension < levels.GetMaxAscension() && _heroesScene.CanOpen(Mode.ASCENSION));
    }
}
