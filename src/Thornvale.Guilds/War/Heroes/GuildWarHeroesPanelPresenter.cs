using Thornvale.Client.Ui.Teams;

namespace Thornvale.Guilds.War;

public sealed class GuildWarHeroesPanelPresenter : PanelBase<GuildWarHeroesPanel>
{
    [SceneField] GuildWarResourceBar _resourceBar = null!;
    [SceneField] HeroChoiceList _list = null!;
    [SceneField] SignButton _back = null!;
    [Inject] HeroLocks _locks = null!;

    protected override void BindModel()
    {
        _list.Clicked = choice => Model.ShowHero(choice.Hero).Forget();
        _list.Explain = reason => _locks.Explain(reason).Forget();
        _list.LongPressed = hero => Model.ShowHero(hero).Forget();
        DisposeOnUnbind(_list.Bind(Model.List));
        DisposeOnUnbind(_back.Subscribe(Model.GoBack));
        Model.List.OnChange += _list.Refresh;
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => Model.List.OnChange -= _list.Refresh;

    void Refresh()
    {
        _resourceBar.SetupHeroLimit(Model.Available, Model.Most);
        _list.Refresh();
    }
}
