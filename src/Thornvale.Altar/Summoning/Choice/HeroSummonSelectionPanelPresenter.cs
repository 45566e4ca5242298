namespace Thornvale.Altar.Summoning.Choice;

public sealed class HeroSummonSelectionPanelPresenter : PanelBase<HeroSummonSelectionPanel>
{
    [SceneField] SelectionHeroPresenter[] _heroes = null!;
    [SceneField] GenericActionButton _confirm = null!;

    protected override void BindModel()
    {
        foreach (var (place, view) in _heroes.Index())
        {
            view.Object.SetActive(place < Model.Heroes.Count);
            if (place >= Model.Heroes.Count) continue;
            var model = Model;
            DisposeOnUnbind(view.Setup(Model.Heroes[place], () => model.SelectHero(place), () => model.OpenDetails(place)));
        }
        DisposeOnUnbind(_confirm.Subscribe(Model.ConfirmSelection, Model.ShowToast));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        foreach (var (place, view) in _heroes.Index()) view.IsSelected = place == Model.SelectedHero;
        _confirm.Setup(Model.Confirm);
    }
}
