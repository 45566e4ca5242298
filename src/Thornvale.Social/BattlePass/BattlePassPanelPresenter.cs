using Thornvale.Client.Contracts.Events;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Social.BattlePass;

public sealed class BattlePassPanelPresenter : PanelBase<BattlePassPanel>
{
    [SceneField] TabBarButton _current = null!, _previous = null!;
    [SceneField] SceneObject _tabs = null!, _title = null!, _premiumActive = null!, _loading = null!;
    [SceneField] LocalizableText _level = null!;
    [SceneField] ChangePreviewBarPresenter _experience = null!;
    [SceneField] Image _nextBadge = null!;
    [SceneField] Text _nextLevel = null!;
    [SceneField] ActionButton _premium = null!, _claimAll = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] BattlePassRewardPreview _preview = null!;
    [Inject] IAssets _assets = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;

    /// <summary>The tab whose present level stands in the middle, until the player scrolls.</summary>
    BattlePassType? _centered;

    public override void Initialize()
    {
        RegisterPresenter(model => model.WebContent, _help);
        _list.SetViews<BattlePassLevelItemPresenter, BattlePassLevelItem>(_row, (row, item) => row.Show(item, Model));
    }

    protected override void BindModel()
    {
        _centered = null;
        _preview.SetVisible(false);
        DisposeOnUnbind(_current.Subscribe(() => Model.OnTabSelected(BattlePassType.CURRENT)));
        DisposeOnUnbind(_previous.Subscribe(() => Model.OnTabSelected(BattlePassType.PREVIOUS)));
        DisposeOnUnbind(_premium.Subscribe(Model.UnlockBattlePass));
        DisposeOnUnbind(_claimAll.Subscribe(Model.ClaimAll));
        DisposeOnUnbind(_preview.Subscribe(ScrollToBottom));
        DisposeOnUnbind(_clock.Subscribe(OnServerTick));
        _list.ScrollView!.Moved += ShowPreview;
        DisposeOnUnbind(new GenericDisposable(() => _list.ScrollView!.Moved -= ShowPreview));
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => _list.Clear();

    void Refresh()
    {
        var player = Model.Player;
        _tabs.SetActive(Model.DisplayPreviousPrestige);
        _title.SetActive(!Model.DisplayPreviousPrestige);
        foreach (var (tab, type) in new[] { (_current, BattlePassType.CURRENT), (_previous, BattlePassType.PREVIOUS) })
            (tab.Selected, tab.Notification) = (type == Model.CurrentTab, type != Model.CurrentTab && Model.HasUnclaimedReward(type));
        _level.SetParameters([_texts.FormatAsRawNumber(player.Level)]);
        _nextBadge.Sprite = _assets.Get<Sprite>(PlayerIconPresenter.PrestigeBadge(Model.Next.Prestige));
        _nextLevel.Value = _texts.FormatAsRawNumber(Model.Next.Level);
        _experience.Label = _texts.FormatAsScope(player.Experience, player.ExperienceNeeded);
        _experience.Value = player.ExperienceNeeded > 0 ? (float)player.Experience / player.ExperienceNeeded : 0;
        _premium.Object.SetActive(Model.IsTicketSold);
        _premiumActive.SetActive(Model.BattlePassIsActive);
        _claimAll.Object.SetActive(Model.Waiting.Count() > 1);
        _loading.SetActive(!Model.AreItemsReady);
        OnServerTick(_clock.CurrentServerTime);
        ShowLevels();
        ShowPreview();
    }

    void ShowLevels()
    {
        _list.SetContent(Model.LevelItems, item => (Model.CurrentTab, item.Level));
        if (Model.LevelItems is not [.., var last]) return;
        if (last.Info.PremiumRewards is [var reward, ..]) _preview.Setup(reward, Model.Prestige, last.Level);
        if (_centered == Model.CurrentTab) return;
        _centered = Model.CurrentTab;
        _list.ScrollTo((Model.CurrentTab, last.Reached));
        if (Model.CameFromNotification && Model.CurrentTab == BattlePassType.CURRENT)
            _list.GetView((Model.CurrentTab, last.Reached))?.Object.Get<BattlePassLevelItemPresenter>()?.Sink();
    }

    /// <summary>It is advertised until the player has it or comes to see it.</summary>
    void ShowPreview() => _preview.Show(Model.LevelItems is [.., var last] && last.Info.PremiumRewardStatus != BattlePassRewardStatus.CLAIMED &&
        _list.ScrollView!.NormalizedPosition.Y >= 1f / Model.LevelItems.Count);

    void ScrollToBottom()
    {
        if (Model.LevelItems is [.., var last]) _list.ScrollTo((Model.CurrentTab, last.Level), _list.ScrollView!.NormalizedPosition.Y * .85f);
    }

    /// <summary>When the old mine closes, the player is back in the new one.</summary>
    void OnServerTick(long now)
    {
        if (!Model.DisplayPreviousPrestige)
        {
            if (Model.CurrentTab == BattlePassType.PREVIOUS || _tabs.Active) Model.Refresh();
            return;
        }
        _previous.Label = _texts.GetText("battle_pass.tab.previous", _texts.FormatAsTimer(Math.Max(0, Model.PreviousEndTimestamp - now), 2));
    }
}
