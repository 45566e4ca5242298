using Thornvale.Client.Services.BattlePass;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Social.BattlePass;

public sealed class BattlePassPurchaseWindowPresenter : WindowPresenter<BattlePassPurchaseWindow>
{
    [SceneField] LocalizableText _description = null!;
    [SceneField] PrizeList _featuredRewards = null!, _highlightedRewards = null!;
    [SceneField] ActionButton _rewardsList = null!, _buy = null!;
    [SceneField] Plaque _timer = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        _description.IDS = Model.BattlePassType == BattlePassType.CURRENT
            ? "battle_pass.labels.current_prestige_description" : "battle_pass.labels.previous_prestige_description";
        _featuredRewards.SetPrizeList(Model.FeaturedRewards, reward => Model.ShowDetails(reward).Forget());
        _highlightedRewards.SetPrizeList(Model.HighlightedRewards, reward => Model.ShowDetails(reward).Forget());
        _buy.Label = Model.Package.PriceWithCurrency;
        DisposeOnUnbind(_buy.Subscribe(Model.Buy));
        DisposeOnUnbind(_rewardsList.Subscribe(Model.OpenRewardsInfo));
        _timer.Object.SetActive(Model.EndTimestamp > 0);
        if (Model.EndTimestamp == 0) return;
        DisposeOnUnbind(_clock.Subscribe(RefreshTimer));
        RefreshTimer(_clock.CurrentServerTime);
    }

    void RefreshTimer(long now) => _timer.Label = _texts.GetText("battle_pass.ends_in", _texts.FormatAsTimer(Math.Max(0, Model.EndTimestamp - now), 2));
}
