using Thornvale.Client.Services.BattlePass;

namespace Thornvale.Social.BattlePass;

public sealed class BattlePassRewardsWindowPresenter : WindowPresenter<BattlePassRewardsWindow>
{
    [SceneField] RecycledGrid _list = null!;
    [SceneField] Template _icon = null!;

    public override void Initialize() => _list.SetViews<ItemIcon, RewardItem>(_icon, (icon, reward) =>
    {
        icon.Setup(reward);
        icon.Clicked = () => Model.ShowDetails(reward);
    });

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        _list.SetContent(Model.Rewards, reward => reward);
        _list.ScrollView!.NormalizedPosition = new(0, 1);
    }

    protected override void UnbindModel() => _list.Clear();
}
