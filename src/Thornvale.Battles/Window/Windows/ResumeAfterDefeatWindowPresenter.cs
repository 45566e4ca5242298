namespace Thornvale.Battles.Window.Windows;

public sealed class ResumeAfterDefeatWindowPresenter : WindowPresenter<ResumeAfterDefeatWindow>
{
    [SceneField] GenericActionButton _giveUp = null!, _revive = null!;
    [SceneField] PrizeList _prizes = null!;
    [Inject] ItemTooltipHelper _itemTooltipHelper = null!;

    /// <summary>Only by one of the two buttons or the window's own.</summary>
    public override bool CanDefaultClose => false;

    protected override void Close() => Model.GiveUp();

    protected override void BindModel()
    {
        base.BindModel();
        _giveUp.Setup(ButtonConfigHelper.EmptyCancel("battlefield.pre_defeat_window.give_up"));
        _revive.Setup(ButtonConfigHelper.Buy(Model.RevivePrice, "battlefield.pre_defeat_window.revive"));
        DisposeOnUnbind(_giveUp.Subscribe(Model.GiveUp));
        DisposeOnUnbind(_revive.Subscribe(Model.Revive));
        _prizes.SetPrizeList(Model.Items, reward => _itemTooltipHelper.OpenItemWindowAsync(reward, CreatureWindowLocation.RESUME_AFTER_DEFEAT).Forget());
    }
}
