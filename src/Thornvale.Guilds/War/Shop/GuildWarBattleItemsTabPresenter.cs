namespace Thornvale.Guilds.War;

public sealed class GuildWarBattleItemsTabPresenter : PanelBase<GuildWarBattleItemsTab>
{
    [SceneField] LocalizableText _description = null!, _limits = null!;
    [SceneField] RecycledGrid _items = null!;
    [SceneField] Template _item = null!;
    [SceneField] Attendant _tester = null!;
    [Inject] LocalizationManager _texts = null!;

    public override void Initialize()
    {
        _items.SetViews<GuildWarItemPresenter, WarGood>(_item, (view, item) => view.Show(item, Model));
        _tester.Room = () => _items.FreeRoom;
    }

    protected override void BindModel() => Follow(Model, Refresh);

    void Refresh()
    {
        _description.IDS = Model.DescriptionIds;
        _tester.WordsIds = Model.TesterIds;
        _limits.SetParameters([_texts.FormatAsScope(Model.TotalCount, Model.TotalLimit)]);
        _items.SetContent(Model.Items, item => item.Id);
    }
}
