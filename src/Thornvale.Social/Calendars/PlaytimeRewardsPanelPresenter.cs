namespace Thornvale.Social.Calendars;

/// <summary>A card for each prize, and how long it is until the next one. The candle burns down to its nail, and the sheep knows what comes tomorrow.</summary>
public sealed class PlaytimeRewardsPanelPresenter : PanelBase<PlaytimeRewardsPanel>
{
    /// <summary>As long as a card with the gap below it, and what is never burnt.</summary>
    const float Piece = 250, Rest = 358;

    [SceneField] RectTransform _cards = null!, _candle = null!;
    [SceneField] Template _card = null!;
    [SceneField] LocalizableText _timer = null!;
    [SceneField] SceneObject _finished = null!, _tomorrow = null!;
    [SceneField] LocalizableText _tomorrowsTimer = null!;
    [SceneField] PrizeList _tomorrowsPrizes = null!;
    [SceneField] ActionButton _prime = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;
    readonly List<PlaytimeRewardCard> _shown = [];
    RewardItem[] _coming = [];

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
        _candle.SetSize(new(_candle.Size.X, Rest + Piece * (Model.Rewards.Count - Model.Rewards.Sum(Model.GetProgressRate))));
        var left = Model.PlaytimeRewardsService.GetTimeToNextReward();
        _timer.Object.SetActive(left > 0);
        _timer.SetParameters([_texts.FormatAsTimer(left, 3)]);
        _finished.SetActive(left == 0 && !Model.PlaytimeRewardsService.AreAnyRewardsToClaim());
        _prime.Object.SetActive(Model.HasPrime);
        _prime.LabelIds = Model.PlaytimeRewardsService.IsPrimeActive() ? "playtime.prime_active" : "playtime.prime";
        ShowTomorrow([.. Model.TomorrowsPrizes]);
    }

    void ShowTomorrow(RewardItem[] prizes)
    {
        _tomorrow.SetActive(prizes.Length > 0);
        _tomorrowsTimer.SetParameters([_texts.FormatAsTimer(Math.Max(0, Model.Tomorrow - _clock.CurrentServerTime), 2)]);
        if (prizes.SequenceEqual(_coming)) return; // each second
        _tomorrowsPrizes.SetPrizeList(_coming = prizes, prize => Model.ShowReward(prize).Forget());
    }
}
