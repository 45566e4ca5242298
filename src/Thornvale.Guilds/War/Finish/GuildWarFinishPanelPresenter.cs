namespace Thornvale.Guilds.War;

/// <summary>The player's heroes before their tents. After a victory they bow in the light, while paper rains. Nobody has to wait for the end of it.</summary>
public sealed class GuildWarFinishPanelPresenter : PanelBase<GuildWarFinishPanel>
{
    const float CountTime = .8f, Wait = .6f, LandingTime = .45f, TurnTime = 40;

    [SceneField] TitleRibbon _title = null!;
    [SceneField] WarEffortComponent _guilds = null!;
    [SceneField] ImageFromBundle2 _leagueBadge = null!;
    [SceneField] RectTransform _league = null!;
    [SceneField] LocalizableText _leagueLabel = null!, _place = null!;
    [SceneField] LeagueProgressBarPresenter _progress = null!;
    [SceneField] Text _pointsIncrease = null!;
    [SceneField] WarResultSummary _summary = null!;
    [SceneField] ActionButton _continue = null!, _members = null!;
    [SceneField] SceneObject _light = null!;
    [SceneField] Image _rays = null!;
    [SceneField] CurtainCall _team = null!;
    [SceneField] ParticleEmitter _confetti = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GameConfig _config = null!;
    [Inject] SoundsManager _sounds = null!;
    string _shownLeague = "";

    bool IsWon => Model.Result.Status == BattleStatus.WON;

    protected override void BindModel()
    {
        var result = Model.Result;
        _title.TitleIds = WarResultSummary.GetTitle(result);
        _guilds.Setup(result);
        _place.SetParameters([_texts.FormatAsNumber(result.LeagueScores.RankingPlace)]);
        _pointsIncrease.Value = result.LeagueScores.ScoreChange == 0 ? "" : _texts.FormatAsNumber(result.LeagueScores.ScoreChange, withSign: true);
        _summary.Setup(result);
        _light.SetActive(IsWon);
        _team.Setup(Model.Team);
        _shownLeague = "";
        ShowPoints(Model.PointsBefore);
        _members.Object.SetActive(Model.HasUsersInfo);
        DisposeOnUnbind(_members.Subscribe(Model.ShowUsersInfo));
        DisposeOnUnbind(_continue.Subscribe(Model.Continue));
    }

    /// <summary>The points count up, and the shield changes on the way when the guild comes into another league.</summary>
    public override async Task Show(IPresenter? previous, CancellationToken cancel)
    {
        await base.Show(previous, cancel);
        if (!HasModel) return;
        if (IsWon) Celebrate();
        else if (Model.Result.Status == BattleStatus.LOSS) _sounds.PlayGameplaySound(GameplaySound.DefeatRewards);
        _ = Tween.Value(Model.PointsBefore, Model.Result.LeagueScores.CurrentPoints, CountTime, points => ShowPoints((int)points)).Delay(Wait).For(this);
    }

    void Celebrate()
    {
        _sounds.PlayGameplaySound(GameplaySound.VictoryPopup);
        _confetti.Play();
        _team.TakeBow();
        _ = _title.Rect.ScaleTo(1, LandingTime).From(new(2)).Ease(Eases.OutBack).For(this);
        _ = _rays.Rect.RotateTo(360, TurnTime).From(0).Ease(Eases.Linear).Loops(-1).For(this);
    }

    protected override void UnbindModel() => Tweens.Current.Kill(this);

    void ShowPoints(int points)
    {
        var league = WarLeague.At(_config.GuildWarLobbyConfig, points);
        var (from, to) = (league.RankingPoints, _config.GuildWarLobbyConfig.Leagues.SkipWhile(other => other != league).Skip(1).FirstOrDefault()?.RankingPoints);
        _progress.Setup(to == null ? 1 : Math.Clamp((points - from) / (float)(to.Value - from), 0, 1),
            to == null ? _texts.FormatAsNumber(points) : _texts.FormatAsScope(points, to.Value));
        if (league.Id == _shownLeague) return;
        if (_shownLeague.Length > 0) _league.PunchScale(.3f, .6f, 3);
        _shownLeague = league.Id;
        _leagueBadge.Setup(WarLeague.Icon(league.Id));
        _leagueLabel.IDS = WarLeague.NameIds(league.Id);
    }
}
