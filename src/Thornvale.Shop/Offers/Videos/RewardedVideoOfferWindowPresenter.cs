using Thornvale.Client.Services.Promotions.Videos;

namespace Thornvale.Shop.Offers.Videos;

/// <summary>A small stage, on which the reward stands until the curtain falls.</summary>
public sealed class RewardedVideoOfferWindowPresenter : WindowPresenter<RewardedVideoOfferWindow>
{
    const float CurtainTime = .5f;

    [SceneField] Text _description = null!, _header = null!, _timer = null!, _none = null!;
    [SceneField] SceneObject _rewards = null!, _wait = null!;
    [SceneField] Template _reward = null!;
    [SceneField] ActionButton _confirm = null!;
    [SceneField] Image _leftCurtain = null!, _rightCurtain = null!;
    [Inject] ItemTooltipHelper _details = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;
    readonly List<ClaimableReward> _shown = [];

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        var model = Model;
        (Frame.Title, _description.Value, _header.Value, _none.Value) = (model.Title, model.Description, model.Header, model.Excuse);
        foreach (var reward in model.Rewards)
        {
            var view = _reward.Instantiate<ClaimableReward>(_rewards);
            view.Setup(reward, model.IsClaimed, () => _details.OpenItemWindowAsync(reward, CreatureWindowLocation.REWARDED_VIDEO));
            _shown.Add(view);
        }
        DisposeOnUnbind(_confirm.Subscribe(model.Confirm));
        DisposeOnUnbind(_clock.Subscribe(_ => Refresh()));
        model.OnClaimed += Claim;
        DisposeOnUnbind(new GenericDisposable(() => model.OnClaimed -= Claim));
        Follow(model, Refresh);
        foreach (var curtain in (Image[])[_leftCurtain, _rightCurtain])
            curtain.Rect.ScaleTo(1, CurtainTime).From(new System.Numerics.Vector2(3, 1)).Ease(Eases.OutCubic).Delay(.15f);
    }

    protected override void UnbindModel()
    {
        foreach (var view in _shown) view.Object.Destroy();
        _shown.Clear();
    }

    void Claim()
    {
        foreach (var view in _shown) view.Claim(Lifetime).Forget();
    }

    void Refresh()
    {
        var left = Model.NextRewardAvailableTimestamp - _clock.CurrentServerTime;
        _wait.SetActive(left > 0);
        _timer.Value = _texts.FormatAsTimer(left, 2);
        _none.Object.SetActive(left <= 0 && !Model.IsAvailable);
        _header.Object.SetActive(left <= 0 && Model.IsAvailable);
        _confirm.LabelIds = Model.IsAvailable && !Model.IsClaimed ? "theater.watch_add.button" : "global.buttons.close";
    }
}
