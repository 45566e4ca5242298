using Thornvale.Heroes.Growth.Feeding;

namespace Thornvale.Heroes.Growth.LevelUp;

public sealed class HeroesLevelUpTabPresenter : PanelBase<HeroesLevelUpTab>
{
    [SceneField] FeedingPage _page = null!;
    [SceneField] LevelBarPresenter _levelBar = null!;
    [SceneField] Text _totalExperience = null!;
    [SceneField] HeroGains _gains = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        var model = Model;
        DisposeOnUnbind(_page.Bind(model, "heroes.feeding.farewell", offering => $"+{_texts.FormatAsNumber(model.ExperienceOf(offering))}"));
        if (model.Hero is { } hero) _levelBar.Setup(hero.Level, hero.Experience, hero.Ascension);
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => _page.CleanUp();

    void Refresh()
    {
        if (Model.Hero is not { } hero) return;
        var then = Model.Predicted ?? hero;
        _page.Refresh(Model, hero, Model.IsMaster ? "heroes.level_up.master" : "heroes.level_up.complete");
        _levelBar.Refresh(then.Level, then.Experience, then.Ascension, isPredict: then.Level > hero.Level);
        _gains.Setup(hero, then);
        int learns = Model.TotalPickedExperience;
        _totalExperience.Value = learns > 0 ? _texts.GetText("heroes.level_up.experience", _texts.FormatAsNumber(learns)) : "";
    }
}
