using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Social.Calendars;

/// <summary>A card for each prize, and how long it is until the next one.</summary>
public sealed class PlaytimeRewardsPanelPresenter : PanelBase<PlaytimeRewardsPanel>
{
    [SceneField] RectTransform _cards = null!;
    [SceneField] Template _card = null!;
    [SceneField] LocalizableText _timer = null!;
    [SceneField] SceneObject _finished = null!;
    [SceneField] ActionButton _prime = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly List<PlaytimeRewardCard> _shown = [];

    protected override void BindModel()
    {
        while (_shown.Count < Model.Rewards.Count) _shown.Add(_card.Instantiate<PlaytimeRewardCard>(_cards.Object));
        foreach (var (index, card) in _shown.Index())
        {
            card.Object.SetActive(index < Model.Rewards.Count);
            if (index < Model.Rewards.Count) card.Setup(Model.Rewards[index], Model);
        }
        DisposeOnUnbind(_prime.Subscribe(Model.PrimeIndicatorAction));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        foreach (var card in _shown.Take(Model.Rewards.Count)) card.Refresh();
        var left = Model.PlaytimeRewardsService.GetTimeToNextReward();
        _timer.Object.SetActive(left > 0);
        _timer.SetParameters([_texts.FormatAsTimer(left, 3)]);
        _finished.SetActive(left == 0);
        _prime.LabelIds = Model.PlaytimeRewardsService.IsPrimeActive() ? "playtime.prime_active" : "playtime.prime";
    }
}
