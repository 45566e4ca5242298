namespace Thornvale.Guilds.War;

/// <summary>The guild's vault. Each war puts its chests into it; until then the cat has it.</summary>
public sealed class GuildWarRewardsPanelPresenter : PanelBase<GuildWarRewardsPanel>
{
    /// <summary>What fills the screen.</summary>
    const int Places = 20;

    [SceneField] GuildWarIndividualRewardsPresenter _individualRewards = null!;
    [SceneField] DropdownPresenter _wars = null!;
    [SceneField] Text _title = null!, _commonChests = null!, _treasureChests = null!;
    [SceneField] Image _commonChest = null!, _treasureChest = null!;
    [SceneField] LocalizableText _header = null!;
    [SceneField] SignButton _info = null!;
    [SceneField] RecycledGrid _rewards = null!;
    [SceneField] Template _reward = null!;
    [SceneField] SceneObject _cat = null!, _counts = null!, _loading = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.GuildWarIndividualRewards, _individualRewards);
        _rewards.SetViews<GuildWarSingleRewardPresenter, int>(_reward, (view, place) => view.Show(Model.RewardItems.ElementAtOrDefault(place), Model.Open));
    }

    protected override void BindModel()
    {
        _title.Object.SetActive(Model.Wars.Count == 0);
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
        var isEmpty = Model.RewardItems.Count == 0;
        if (Model.HasFailed) _wars.SetHeadElement(-1);
        _header.IDS = Model.HasFailed ? "guild_war.rewards.failed" : isEmpty ? Model.IsAtWar ? "guild_war.rewards.cant_claim" : "guild_war.rewards.none"
            : Model.IsCurrentWar ? "guild_war.guild_rewards.description_current_war" : "guild_war.guild_rewards.description";
        _header.Object.SetActive(!Model.IsLoading);
        _info.Object.SetActive(Model.HasInfo);
        _loading.SetActive(Model.IsLoading);
        _cat.SetActive(isEmpty && !Model.IsLoading);
        _counts.SetActive(!isEmpty);
        _rewards.SetContent([.. Enumerable.Range(0, Math.Max(Places, Model.RewardItems.Count))], place => place);
    }
}
