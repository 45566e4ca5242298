using Thornvale.Heroes.Growth.Feeding;

namespace Thornvale.Heroes.Growth.SkillTrees;

public sealed class SacrificeHeroesTabPresenter : PanelBase<SacrificeHeroesTab>
{
    [SceneField] NewHeroCardPresenter _hero = null!;
    [SceneField] Text _pointsToGet = null!, _seeds = null!;
    [SceneField] FeedingBoard _board = null!;
    [Inject] LocalizationManager _texts = null!;
    int _shown;

    protected override void BindModel()
    {
        var model = Model;
        DisposeOnUnbind(_board.Bind(model, "skill_tree.sacrificing_heroes.farewell", _ => $"+{_texts.FormatAsNumber(model.PointsForOne)}"));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        if (Model.Hero is { } hero) _hero.Setup(hero);
        _pointsToGet.Value = $"+{_texts.FormatAsNumber(Model.PointsToGet)}";
        _seeds.Value = _texts.GetText("skill_tree.sacrificing_heroes.each", _texts.FormatAsNumber(Model.PointsForOne));
        if (Model.PointsToGet > _shown)
        {
            _pointsToGet.Rect.KillTweens(complete: true);
            _pointsToGet.Rect.PunchScale(.25f, .4f);
        }
        _shown = Model.PointsToGet;
    }
}
