namespace Thornvale.Battles.Outcome;

/// <summary>The league's shield in the light: points are counted, and whoever reaches another league sees his shield change.</summary>
public sealed class PvpBattleResultPanelPresenter : PanelBase<PvpBattleResultPanel>
{
    const float CountSeconds = .8f, SwapSeconds = .3f;

    [SceneField] TitleRibbon _title = null!;
    [SceneField] LeagueBadge _league = null!;
    [SceneField] SceneObject _rays = null!, _streak = null!, _prizePanel = null!, _defeat = null!;
    [SceneField] Image _flame = null!;
    [SceneField] CurtainCall _team = null!;
    [SceneField] ParticleEmitter _confetti = null!;
    [SceneField] LeagueProgressBarPresenter _progress = null!;
    [SceneField] Text _increase = null!, _streakPoints = null!, _rank = null!;
    [SceneField] LocalizableText _streakLevel = null!;
    [SceneField] PrizeList _prizes = null!;
    [SceneField] ActionButton _continue = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GameConfig _config = null!;
    [Inject] AnalyticsManager _analytics = null!;
    [Inject] SoundsManager _sounds = null!;
    [Inject] IAssets _assets = null!;
    [Inject] BackButtonManager _backButtonManager = null!;

    internal static string TitleOf(BattleStatus result) => result switch
    {
        BattleStatus.WON => "pvp.battle_status.won",
        BattleStatus.DRAW => "pvp.battle_status.draw",
        _ => "pvp.battle_status.loss",
    };

    int PointsBefore => Model.CurrentPoints - Model.ArenaPointsChange;

    protected override void BindModel()
    {
        var isWon = Model.BattleResult == BattleStatus.WON;
        _title.TitleIds = TitleOf(Model.BattleResult);
        _rays.SetActive(isWon);
        _league.Setup(Model.PreviousLeagueId);
        _progress.Reset(Model.PreviousLeagueId, PointsBefore);
        _increase.Value = "";
        _rank.Value = $"<sprite name=\"gold_cup\"> {_texts.GetText("pvp.battle_status.place", _texts.FormatAsNumber(Model.CurrentRank))}";
        _streak.SetActive(false);
        _flame.Sprite = _assets.Get<Sprite>(AssetPaths.WinStreakIcon(Model.WinStreakLevel));
        _streakLevel.SetParameters([_texts.FormatAsNumber(Model.WinStreakLevel)]);
        _streakPoints.Value = _texts.FormatAsNumber(Model.WinStreakPoints, withSign: true);
        _prizePanel.SetActive(Model.Rewards.Any());
        _defeat.SetActive(Model.BattleResult == BattleStatus.LOSS);
        _team.Setup(Model.Team);
        ShowPrizes();
        _continue.Interactable = false;
        DisposeOnUnbind(_continue.Subscribe(Model.CompletedAction));
        DisposeOnUnbind(_backButtonManager.RegisterHandler(() => true, BackButtonPriority.FULLSCREEN_NOTIFICATION));
    }

    void ShowPrizes() => _prizes.SetPrizeList(Model.Rewards, prize => OpenPrize(prize).Forget());

    async Task OpenPrize(RewardItem prize)
    {
        if (await Model.OpenPrize(prize) && HasModel) ShowPrizes();
    }

    public override async Task Show(IPresenter? previous, CancellationToken cancel)
    {
        await base.Show(previous, cancel);
        // Whatever interrupts the show, the player can go on.
        try { await Tell(cancel); }
        finally { _continue.Interactable = true; }
    }

    async Task Tell(CancellationToken cancel)
    {
        _sounds.PlayGameplaySound(Model.BattleResult == BattleStatus.WON ? GameplaySound.VictoryRewards : GameplaySound.DefeatRewards);
        if (Model.BattleResult == BattleStatus.WON)
        {
            _confetti.Play();
            _team.TakeBow();
        }
        _prizes.Reveal();
        _progress.AnimateGlow(Model.ArenaPointsChange > 0 ? 1 : 0, SwapSeconds);
        await Tween.Value(0, Model.ArenaPointsChange, CountSeconds, Count).For(this).Wait(cancel);
        var (before, now) = (_config.PvpLeaguesConfig.GetLeagueRank(Model.PreviousLeagueId), _config.PvpLeaguesConfig.GetLeagueRank(Model.CurrentLeagueId));
        if (before != now)
        {
            _analytics.Send(_analytics.PvpEvents.NewLeague(before, now));
            await ChangeLeague(isHigher: now > before, cancel);
        }
        _progress.AnimateGlow(0, SwapSeconds);
    }

    /// <summary>The victory's own points are counted first. Those of a streak follow on their own line, and only the bar goes on.</summary>
    void Count(float points)
    {
        var own = Model.ArenaPointsChange - Model.WinStreakPoints;
        var isStreak = Model is { BattleResult: BattleStatus.WON, WinStreakPoints: > 0 } && points > own;
        _streak.SetActive(isStreak);
        _increase.Value = _texts.FormatAsNumber(isStreak ? own : (int)points, withSign: true);
        _progress.Setup(Model.PreviousLeagueId, PointsBefore + (int)points);
    }

    /// <summary>The bar begins anew with the range of the other league.</summary>
    async Task ChangeLeague(bool isHigher, CancellationToken cancel)
    {
        await _league.Rect.ScaleTo(isHigher ? 1.4f : .6f, SwapSeconds).Ease(Eases.InBack).Wait(cancel);
        _league.Setup(Model.CurrentLeagueId, glow: isHigher);
        _progress.Reset(Model.CurrentLeagueId, Model.CurrentPoints);
        await _league.Rect.ScaleTo(1, SwapSeconds).Ease(Eases.OutBack).Wait(cancel);
    }
}
