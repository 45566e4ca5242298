using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Teams;

/// <summary>The opponents above, the ways out below, and between them what the player chooses from.</summary>
public abstract class TeamEditPanelPresenter<T> : PanelBase<T> where T : TeamEditPanel
{
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] ExclusivePanelManager _opponents = null!;
    [SceneField] SignButton _back = null!;
    [SceneField] ActionButton _save = null!;

    protected bool CanSave { set => _save.Off = !value; }

    public override void Initialize()
    {
        RegisterPresenter(model => model.Help, _help);
        RegisterDataPresenter(_opponents);
    }

    protected override void BindModel()
    {
        _opponents.InitializeWith(Model.Opponents);
        DisposeOnUnbind(_back.Subscribe(Model.Back));
        DisposeOnUnbind(_save.Subscribe(Model.Save));
        Follow(Model, Refresh);
    }

    protected abstract void Refresh();
}
