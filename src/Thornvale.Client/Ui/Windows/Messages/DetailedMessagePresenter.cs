using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

public sealed class DetailedMessagePresenter : WindowPresenter<DetailedMessage>
{
    [SceneField] ImageFromUrl _banner = null!;
    [SceneField] ImageFromBundle2 _graphic = null!;
    [SceneField] Text _date = null!, _message = null!, _rewardTitle = null!;
    [SceneField] TextLinks _links = null!;
    [SceneField] ScrollView _scroll = null!;
    [SceneField] SceneObject _picture = null!, _prizePanel = null!, _prizes = null!;
    [SceneField] Template _prize = null!;
    [SceneField] ActionButton _confirmButton = null!, _sendGiftButton = null!;
    /// <summary>The text scrolls when it is longer. Without rewards it has their room too.</summary>
    [SceneField] float _longest = 560, _room = 260;
    [Inject] LocalizationManager _texts = null!;
    [Inject] ItemTooltipHelper _itemTooltipHelper = null!;
    [Inject] LinkOpener _linkOpener = null!;
    [Inject] AnalyticsManager _analytics = null!;
    readonly List<ClaimableReward> _rewards = [];
    /// <summary>What comes with it could not be had just now.</summary>
    bool _isRefused;
    bool _isClosing;

    /// <summary>So that no present is overlooked.</summary>
    public override bool CanDefaultClose => false;

    protected override void Close() => Game.Actions.Run(this, () => Close(confirmed: false));

    protected override void Awake()
    {
        _links.Clicked += link => _linkOpener.Open(link, "message");
        _confirmButton.Subscribe(() => Close(confirmed: true));
        _sendGiftButton.Subscribe(() => Close(confirmed: true, Model.SendGift));
    }

    protected override void BindModel()
    {
        base.BindModel();
        _isRefused = false;
        Frame.Title = _texts.GetTextOrWords(Model.Title);
        _date.Object.SetActive(Model.CreatedTimestamp > 0);
        _date.Value = _texts.FormatAsPrettyDate(Model.CreatedTimestamp);
        _picture.SetActive(Model.Graphic.Length + Model.Banner.Length > 0);
        _graphic.Setup(Model.Graphic);
        DisposeOnUnbind(_banner.SetupOrDisable(Model.Banner));
        ShowWords();
        ShowRewards();
        _confirmButton.Label = _texts.GetWords(Model.Texts, Model.HasRewardsToClaim ? "button_claim" : "button_ok");
        _confirmButton.LabelIds = _confirmButton.Label.Length > 0 ? "" : Model.HasRewardsToClaim ? "crm.window.button_claim" : "crm.window.button_ok";
        _sendGiftButton.Object.SetActive(Model.SendGift != null);
    }

    void ShowWords()
    {
        _message.Value = _texts.GetTextOrWords(Model.Message);
        float height = _message.PreferredSize(_scroll.Rect.Local.W).Y;
        _scroll.Rect.SizeDelta = _scroll.Rect.SizeDelta with { Y = Math.Min(height, _longest + (Model.Rewards.Count > 0 ? 0 : _room)) };
        _scroll.NormalizedPosition = new(0, 1);
    }

    void ShowRewards()
    {
        _prizePanel.SetActive(Model.Rewards.Count > 0);
        _rewardTitle.Value = _texts.GetTextOrWords(Model.RewardTitle);
        foreach (var reward in Model.Rewards)
        {
            var view = _prize.Instantiate<ClaimableReward>(_prizes);
            view.Setup(reward, claimed: Model.ViewOnly, () => _itemTooltipHelper.OpenItemWindowAsync(reward, CreatureWindowLocation.UNDEFINED));
            _rewards.Add(view);
        }
    }

    protected override void UnbindModel()
    {
        foreach (var reward in _rewards) reward.Object.Destroy();
        _rewards.Clear();
    }

    /// <returns>A failure, when the rewards could not be had. Then the window stays, and the player may try again or leave by the cross.</returns>
    async Task<Result?> Close(bool confirmed, Action? then = null)
    {
        if (_isClosing) return null;
        _isClosing = true;
        try
        {
            var model = Model;
            var claims = model.HasRewardsToClaim && (confirmed || !_isRefused);
            if (claims)
            {
                if (model.Claim != null && await model.Claim() is { Success: false } failure)
                {
                    _isRefused = true;
                    return failure;
                }
                await Task.WhenAll(_rewards.Select(reward => reward.Claim()));
                await Game.Loop.Delay(.5);
            }
            if (model.Id > 0) _analytics.Send(_analytics.GamePreparationEvents.NewsInfoClose(model.Id));
            await model.Close(confirmed, claims);
            then?.Invoke();
            return null;
        }
        finally { _isClosing = false; }
    }
}
