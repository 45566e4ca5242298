using Thornvale.Client.Ui.Teams;

namespace Thornvale.Arena.Training;

/// <summary>The yard above, with whoever is to train there, and all heroes below.</summary>
public sealed class ArenaSelectorPanelPresenter : PanelBase<ArenaSelectorPanel>
{
    [SceneField] Figure _hero = null!;
    [SceneField] Button _place = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] HeroChoiceList _list = null!;
    [Inject] IAssets _assets = null!;

    protected override void BindModel()
    {
        _list.Clicked = Model.HeroCardSelected;
        DisposeOnUnbind(_place.Subscribe(Model.LetGo));
        _list.LongPressed = hero => Model.ShowHero(hero).Forget();
        DisposeOnUnbind(_list.Bind(Model.List));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        var hero = Model.CurrentHero;
        _hero.Data = hero != null && _assets.Has(typeof(FigureData), hero.AppearanceId) ? _assets.Get<FigureData>(hero.AppearanceId) : null;
        _hero.Play("idle", loop: true);
        _place.Object.SetActive(hero != null);
        _name.IDS = hero == null ? "arena.slot.free" : LocalizationHelper.CreatureName(hero.CreatureConfigId);
        _list.Refresh();
    }
}
