using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

public sealed class BattleRewardsWindowPresenter : WindowPresenter<BattleRewardsWindow>
{
    [SceneField] SceneObject _randomRewards = null!;
    [SceneField] Template _prize = null!;
    [SceneField] ActionButton _confirmButton = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_confirmButton.Subscribe(Close));
        foreach (var old in _randomRewards.Children.ToArray()) old.Destroy();
        foreach (var reward in Model.RandomRewards) _prize.Instantiate<PrizeItem>(_randomRewards).SetPrize(reward, Model.OnRewardClick);
    }
}
