using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Guilds.War;

public sealed class GuildWarRewardsPanelPresenter : PanelBase<GuildWarRewardsPanel>
{
    [SceneField] GuildWarIndividualRewardsPresenter _individualRewards = null!;
    [SceneField] DropdownPresenter _wars = null!;
    [SceneField] Text _commonChests = null!, _treasureChests = null!;
    [SceneField] Image _commonChest = null!, _treasureChest = null!;
    [SceneField] LocalizableText _header = null!;
    [SceneField] SignButton _info = null!;
    [SceneField] RecycledGrid _rewards = null!;
    [SceneField] Template _reward = null!;
    [SceneField] SceneObject _noRewards = null!, _loading = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.GuildWarIndividualRewards, _individualRewards);
        _rewards.SetViews<GuildWarSingleRewardPresenter, GuildWarSingleReward>(_reward, (view, reward) => view.Show(reward, Model.Open));
    }

    protected override void BindModel()
    {
        _wars.Object.SetActive(Model.Wars.Count > 0);
        _wars.Setup("", Model.WarChoices, Model.Wars.FindIndex(war => war.LocationId == Model.WarId));
        DisposeOnUnbind(_info.Subscribe(Model.OpenGuildInfo));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _wars.SetupNotifications(Model.WarsWithReward);
        _commonChests.Value = _texts.FormatAsScope(Model.OpenedCommonChest, Model.CommonChestAmount);
        _treasureChests.Value = _texts.FormatAsScope(Model.OpenedTreasureChest, Model.TreasureChestAmount);
        _commonChest.Sprite = _assets.Get<Sprite>(GuildWarSingleReward.GetPicture(isTreasure: false, isOpen: false, Model.AreRewardsDamaged));
        _treasureChest.Sprite = _assets.Get<Sprite>(GuildWarSingleReward.GetPicture(isTreasure: true, isOpen: false, Model.AreRewardsDamaged));
        _header.IDS = Model.IsCurrentWar ? "guild_war.guild_rewards.description_current_war" : "guild_war.guild_rewards.description";
        _info.Object.SetActive(Model.HasInfo);
        _loading.SetActive(Model.IsLoading);
        _noRewards.SetActive(!Model.IsLoading && Model.RewardItems.Count == 0);
        _header.Object.SetActive(Model.RewardItems.Count > 0);
        _rewards.SetContent(Model.RewardItems, reward => (reward.WarId, reward.Index));
    }
}
