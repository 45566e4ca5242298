using Thornvale.Battles.Modes;

namespace Thornvale.Battles.Teams;

/// <summary>What each of the three stars asks for, and which ones the player has. Competitions, duels and titans know none.</summary>
public sealed class BattleRulesDescription : Component
{
    [SceneField] List<Image> _stars = null!;
    [SceneField] LocalizableText _second = null!, _third = null!;
    [SceneField] Sprite _filledStar = null!, _emptyStar = null!;

    public void Setup(BattleRun run)
    {
        Object.SetActive(run.Duel == null && run.Config.EventHeroes.Count == 0 && run.Config.BattleType != BattleType.TITAN);
        foreach (var (i, star) in _stars.Index()) star.Sprite = i < run.Stars ? _filledStar : _emptyStar;
        _second.SetParameters([$"{BattleTime.TurnsIn(run.Config.StarTime2)}"]);
        _third.SetParameters([$"{BattleTime.TurnsIn(run.Config.StarTime3)}"]);
    }
}
