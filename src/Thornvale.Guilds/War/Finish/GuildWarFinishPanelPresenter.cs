using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.Config;

namespace Thornvale.Guilds.War;

public sealed class GuildWarFinishPanelPresenter : PanelBase<GuildWarFinishPanel>
{
    const float CountTime = .8f, Wait = .6f;

    [SceneField] TitleRibbon _title = null!;
    [SceneField] WarEffortComponent _guilds = null!;
    [SceneField] ImageFromBundle2 _leagueBadge = null!;
    [SceneField] RectTransform _league = null!;
    [SceneField] LocalizableText _leagueLabel = null!, _place = null!;
    [SceneField] LeagueProgressBarPresenter _progress = null!;
    [SceneField] Text _pointsIncrease = null!, _userPoints = null!, _chests = null!, _mvpName = null!, _svpName = null!;
    [SceneField] SceneObject _best = null!, _second = null!;
    [SceneField] PlayerIconPresenter _mvp = null!, _svp = null!;
    [SceneField] ActionButton _continue = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GameConfig _config = null!;
    string _shownLeague = "";

    protected override void BindModel()
    {
        var result = Model.Result;
        _title.TitleIds = Model.TitleIds;
        if (Model.OurGuild is { } ours) _guilds.SetPlayer(ours.Name, ours.Banner);
        _guilds.Object.SetActive(Model.OurGuild != null);
        if (Model.OpponentGuild is { } opponent)
        {
            _guilds.SetOpponent(opponent.Name, opponent.Banner);
            _guilds.SetupWar(Model.OurGuild?.Points ?? 0, opponent.Points);
        }
        else _guilds.SetupPreWar(Model.OurGuild?.Points ?? 0);
        _place.SetParameters([_texts.FormatAsNumber(result.LeagueScores.RankingPlace)]);
        _pointsIncrease.Value = result.LeagueScores.ScoreChange == 0 ? "" : _texts.FormatAsNumber(result.LeagueScores.ScoreChange, withSign: true);
        _userPoints.Value = _texts.FormatAsNumber(Model.UserPoints);
        _chests.Value = _texts.FormatAsNumber(result.CommonChestAmount + result.TreasureChestAmount, withSign: true);
        ShowBest(_best, _mvp, _mvpName, result.Mvp);
        ShowBest(_second, _svp, _svpName, result.Svp);
        _shownLeague = "";
        ShowPoints(Model.PointsBefore);
        DisposeOnUnbind(_continue.Subscribe(Model.Continue));
    }

    static void ShowBest(SceneObject row, PlayerIconPresenter icon, Text name, GuildWarUserWithPoints player)
    {
        row.SetActive(player.Profile != null);
        if (player.Profile == null) return;
        icon.Setup(player.Profile, displayPrestigeBadge: false);
        name.Value = Text.Escape(player.Profile.Username);
    }

    /// <summary>The points count up, and the shield changes on the way when the guild comes into another league.</summary>
    public override async Task Show(IPresenter? previous, CancellationToken cancel)
    {
        await base.Show(previous, cancel);
        if (!HasModel) return;
        _ = Tween.Value(Model.PointsBefore, Model.Result.LeagueScores.CurrentPoints, CountTime, points => ShowPoints((int)points)).Delay(Wait).For(this);
    }

    protected override void UnbindModel() => Tweens.Current.Kill(this);

    void ShowPoints(int points)
    {
        var league = WarLeague.At(_config.GuildWarLobbyConfig, points);
        var (from, to) = (league.RankingPoints, _config.GuildWarLobbyConfig.Leagues.SkipWhile(other => other != league).Skip(1).FirstOrDefault()?.RankingPoints);
        _progress.Setup(to == null ? 1 : Math.Clamp((points - from) / (float)(to.Value - from), 0, 1), to == null ? _texts.FormatAsNumber(points) : _texts.FormatAsScope(points, to.Value));
        if (league.Id == _shownLeague) return;
        if (_shownLeague.Length > 0) _league.PunchScale(.3f, .6f, 3);
        _shownLeague = league.Id;
        _leagueBadge.Setup(WarLeague.Icon(league.Id));
        _leagueLabel.IDS = WarLeague.NameIds(league.Id);
    }
}
