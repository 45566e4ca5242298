using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Components;

/// <summary>How far a player has come on his way through a league. What he has just won lights up before the bar follows.</summary>
public sealed class LeagueProgressBarPresenter : Component
{
    [SceneField] ChangePreviewBarPresenter _bar = null!;
    [SceneField] Text _value = null!;
    [SceneField] CanvasGroup _glow = null!;
    [SceneField] bool _showValue = true;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GameConfig _config = null!;

    /// <param name="progress">From 0 to 1.</param>
    public void Setup(float progress, string value)
    {
        _bar.Value = progress;
        _value.Object.SetActive(_showValue);
        _value.Value = value;
    }

    /// <summary>The highest league is always full.</summary>
    public void Setup(string leagueId, int points)
    {
        var (leagues, range) = (_config.PvpLeaguesConfig, _config.PvpLeaguesConfig.GetPointsRange(leagueId));
        var next = leagues.GetNextForId(leagueId)?.Requirements;
        var length = range.RankingPointsMax + 1 - range.RankingPointsMin;
        Setup(next == null || length <= 0 ? 1 : (points - range.RankingPointsMin) / (float)length, ProgressDescription(points, next));
    }

    /// <summary>Begins anew: the next points are no gain.</summary>
    public void Reset(string leagueId, int points)
    {
        _bar.Reset(0);
        Setup(leagueId, points);
    }

    public void AnimateGlow(float alpha, float time) => _glow.FadeTo(alpha, time);

    string ProgressDescription(int points, LeagueRequirements? next)
    {
        if (next == null) return _texts.FormatAsNumber(points);
        var place = next.RankingPlace > 0 ? $"  <sprite name=\"empty_cup\"> TOP+{next.RankingPlace}" : "";
        return $"{_texts.FormatAsScope(points, next.RankingPoints)} {place}";
    }
}
