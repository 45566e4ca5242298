using Thornvale.Heroes.Growth.Feeding;

namespace Thornvale.Heroes.Growth.Ascension;

public sealed class HeroesAscensionTabPresenter : PanelBase<HeroesAscensionTab>
{
    [SceneField] FeedingPage _page = null!;
    [SceneField] SummaryLevelIncreasePresenter _levelIncrease = null!;
    [SceneField] HeroGains _gains = null!;
    [SceneField] LocalizableText _growth = null!;
    [Inject] GameConfig _config = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_page.Bind(Model, "heroes.ascension.farewell", _ => ""));
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => _page.CleanUp();

    void Refresh()
    {
        if (Model.Hero is not { } hero) return;
        _page.Refresh(Model, hero, Model.IsAscensionMaxed ? "heroes.ascension.complete" : "heroes.ascension.need_max_level", $"{Model.TopLevel}");
        var next = Model.IsAscensionMaxed ? hero.Ascension : hero.Ascension + 1;
        _levelIncrease.Setup(hero.Color, Model.TopLevel, _config.AscensionMaxLevelConfig.GetMaxLevelForAscension(next));
        _gains.Setup(hero, Model.Predicted ?? hero);
        _growth.Object.SetActive(!Model.IsComplete);
        _growth.SetIdsWithParams(Model.Predicted == null ? "heroes.growth.each_level" : "heroes.growth.each_level.then",
            _texts.FormatGrowth(Model.Predicted ?? hero));
    }
}
