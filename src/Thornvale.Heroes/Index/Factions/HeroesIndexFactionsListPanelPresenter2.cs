namespace Thornvale.Heroes.Index.Factions;

public sealed class HeroesIndexFactionsListPanelPresenter2 : PanelBase<HeroesIndexFactionsListPanel2>
{
    [SceneField] RecycledGrid _icons = null!;
    [SceneField] Template _icon = null!;
    bool _arrived;

    public override void Initialize() => _icons.SetViews<HeroesFactionIconPresenter2, HeroesFactionIcon>(_icon, (view, icon) =>
    {
        view.Setup(icon, () => Model.Select(icon));
        if (!_arrived) view.Appear(icon.Index);
    });

    protected override void BindModel() => Follow(Model, Refresh);

    protected override void UnbindModel()
    {
        _icons.Clear();
        _arrived = false;
    }

    public override void Activate()
    {
        base.Activate();
        _arrived = true;
    }

    void Refresh() => _icons.SetContent(Model.FactionIcons, icon => icon.Index);
}
