using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Teams;

/// <summary>The chosen dragon shows what it can do; all others wait below.</summary>
public sealed class DragonEditPanelPresenter : TeamEditPanelPresenter<DragonEditPanel>
{
    [SceneField] Figure _figure = null!;
    [SceneField] LongPressButton _portrait = null!;
    [SceneField] CreatureSkillRow _skill = null!;
    [SceneField] SceneObject _free = null!;
    [SceneField] RecycledGrid _list = null!;
    [SceneField] Template _dragon = null!;
    [Inject] IAssets _assets = null!;

    public override void Initialize()
    {
        base.Initialize();
        var dragons = new PresenterMap();
        dragons.Register<DragonSlot>(new PresenterFactory<DragonSlotComponentPresenter>(_dragon, Object));
        _list.SetPresenters(dragons);
    }

    protected override void BindModel()
    {
        DisposeOnUnbind(_portrait.SubscribeLongPress(() => Model.ShowChosen().Forget()));
        base.BindModel();
    }

    protected override void Refresh()
    {
        var dragon = Model.Chosen;
        _figure.Data = dragon.Invalid ? null : _assets.Get<FigureData>(DragonLook.Find(_assets, dragon));
        _free.SetActive(dragon.Invalid);
        var skills = CreatureSkills.Of(dragon);
        _skill.Object.SetActive(skills.Count > 0);
        if (skills.Count > 0) _skill.Setup(skills[0]);
        _list.SetContent(Model.Dragons, slot => slot.DragonData.DragonConfigId!);
    }
}
