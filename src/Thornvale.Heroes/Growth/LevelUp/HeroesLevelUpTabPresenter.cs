using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Heroes.Growth.Feeding;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Growth.LevelUp;

public sealed class HeroesLevelUpTabPresenter : HeroPanelPresenter<HeroesLevelUpTab>
{
    [SceneField] AdvancedTabs _tabs = null!;
    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] Text _name = null!, _totalExperience = null!;
    [SceneField] LocalizableText _nameKey = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] LevelBarPresenter _levelBar = null!;
    [SceneField] SummaryStatIncreasePresenter _healthIncrease = null!, _attackIncrease = null!, _defenseIncrease = null!;
    [SceneField] FeedingBoard _board = null!;
    [SceneField] SceneObject _maxLevelLabel = null!;
    [Inject] AssetBundleMap _bundles = null!;
    [Inject] LocalizationManager _texts = null!;
    string _shownFigure = "";

    protected override void BindModel()
    {
        var model = Model;
        DisposeOnUnbind(_board.Bind(model, "heroes.feeding.farewell", offering => $"+{_texts.FormatAsNumber(model.ExperienceOf(offering))}"));
        if (model.Hero is { } hero) _levelBar.Setup(hero.Level, hero.Experience, hero.Ascension);
        Model.Changed += Refresh;
        Refresh();
    }

    protected override void UnbindModel()
    {
        Model.Changed -= Refresh;
        _figure.CleanUp();
        _shownFigure = "";
    }

    void Refresh()
    {
        _tabs.Setup(Model.HeroId, Mode.LEVEL_UP);
        if (Model.Hero is not { } hero) return;
        var then = Model.Predicted ?? hero;
        _nameKey.IDS = LocalizationHelper.CreatureName(hero.CreatureConfigId);
        (_stars.Count, _stars.Awakened, _stars.Blood, _stars.Of) = (hero.Ascension, hero.Awakening, hero.BloodStars, 6);
        _levelBar.Refresh(then.Level, then.Experience, then.Ascension, isPredict: then.Level > hero.Level);
        _healthIncrease.Setup(Statistics.HEALTH, hero.BaseHealth(), then.BaseHealth());
        _attackIncrease.Setup(Statistics.ATTACK, hero.BaseAttack(), then.BaseAttack());
        _defenseIncrease.Setup(Statistics.DEFENSE, hero.BaseDefense(), then.BaseDefense());
        int learns = Model.TotalPickedExperience;
        _totalExperience.Value = learns > 0 ? _texts.GetText("heroes.level_up.experience", _texts.FormatAsNumber(learns)) : "";
        _maxLevelLabel.SetActive(Model.IsComplete);
        ShowFigure(hero.AppearanceId);
    }

    void ShowFigure(string appearance)
    {
        if (appearance == _shownFigure) return;
        _shownFigure = appearance;
        _figure.CleanUp();
        if (_bundles.GetBundlePrefab(appearance) is { } bundle) _figure.Setup(bundle, appearance);
    }
}
