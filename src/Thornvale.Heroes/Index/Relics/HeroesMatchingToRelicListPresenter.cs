using Thornvale.Heroes.Relics;

namespace Thornvale.Heroes.Index.Relics;

public sealed class HeroesMatchingToRelicListPresenter : PanelBase<HeroesMatchingToRelicList>
{
    [SceneField] RelicInfo _relic = null!;
    [SceneField] HeroGrid _heroes = null!;

    protected override void BindModel()
    {
        var clicked = Model.Clicked;
        _relic.Setup(Model.Relic);
        _heroes.Clicked += clicked;
        DisposeOnUnbind(new GenericDisposable(() => _heroes.Clicked -= clicked));
        _heroes.Show(Model.Heroes);
    }
}
