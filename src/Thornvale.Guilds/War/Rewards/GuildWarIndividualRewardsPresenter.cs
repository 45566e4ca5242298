namespace Thornvale.Guilds.War;

public sealed class GuildWarIndividualRewardsPresenter : PanelBase<GuildWarIndividualRewards>
{
    [SceneField] LeagueProgressBarPresenter _progress = null!;
    [SceneField] GuildWarIndividualPointTracker _points = null!;
    [SceneField] ActionButton _claim = null!;
    [SceneField] DotCounterComponent _chests = null!;
    [SceneField] SignButton _rules = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_claim.Subscribe(Model.ClaimReward));
        DisposeOnUnbind(_rules.Subscribe(Model.ShowRules));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _progress.Setup(Math.Min(1, Model.CurrentPoints / (float)Math.Max(1, Model.PointsForChest)), _texts.FormatAsScope(Model.CurrentPoints, Model.PointsForChest));
        _points.Setup(Model.UserPoints, Model.PointsRules);
        _chests.Setup(Model.WaitingChests);
        _claim.LabelIds = Model.RewardAvailable ? "guild_war.button.claim" : "guild_war.button.reward";
        _claim.Appearance = Model.RewardAvailable ? ButtonConfig.AppearanceType.PURCHASE : ButtonConfig.AppearanceType.UNIMPORTANT;
    }
}
