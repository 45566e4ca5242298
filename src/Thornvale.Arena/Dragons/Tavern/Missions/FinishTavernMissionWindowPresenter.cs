namespace Thornvale.Arena.Dragons;

public sealed class FinishTavernMissionWindowPresenter : WindowPresenter<FinishTavernMissionWindow>
{
    [SceneField] ItemRow _prizes = null!, _passPrizes = null!;
    [SceneField] SceneObject _lock = null!;
    [SceneField] ActionButton _finishButton = null!, _buyPassButton = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_finishButton.Subscribe(Model.Finish));
        DisposeOnUnbind(_buyPassButton.Subscribe(Model.BuyPass));
        _prizes.Setup(Model.BasePrizes, Model.ShowPrize);
        _passPrizes.Setup(Model.PassPrizes, Model.ShowPassPrize);
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        _prizes.Clear();
        _passPrizes.Clear();
        base.UnbindModel();
    }

    /// <summary>The player may buy the pass meanwhile.</summary>
    void Refresh()
    {
        _lock.SetActive(!Model.PassActive);
        _buyPassButton.Object.SetActive(!Model.PassActive);
    }
}
