using System.Globalization;
using SkiaSharp;
using Thornvale.Combat.Engine;

namespace Thornvale.DevTools;

/// <summary>The label on one creature.</summary>
public sealed class DebugScorePresenter : Component
{
    static readonly SKColor Good = new(0, 255, 0), Fair = new(255, 235, 4), None = new(255, 0, 0);
    [SceneField] DebugCell _showScoresFromSkill = null!, _showFromTile = null!, _dismiss = null!;
    [SceneField] Text _score = null!, _skillId = null!, _optimalMoveChance = null!;

    public DebugCell ShowSkill => _showScoresFromSkill;
    public DebugCell ShowTile => _showFromTile;
    public DebugCell Dismiss => _dismiss;

    public void Show(CreatureBattleState creature, TargetScores scores, BattleParameters parameters)
    {
        var (picked, isPicked) = (scores.Caster ?? scores.Attacker, creature == scores.Caster || creature == scores.Attacker);
        var isTarget = picked != null && (!isPicked || scores.Caster != null); // nobody hits himself with tiles
        _skillId.Object.SetActive(creature.Skill != null && (isPicked || picked == null));
        _skillId.Value = Text.Escape(creature.Creature.SkillConfigId);
        _showScoresFromSkill.Object.SetActive(creature.Skill != null && picked == null);
        _showFromTile.Object.SetActive(picked == null);
        _dismiss.Object.SetActive(isPicked);
        _optimalMoveChance.Object.SetActive(!isTarget);
        _optimalMoveChance.Value = ChancesOf(creature,
            creature.Team == BattleTeam.HEROES ? parameters.AutoPlayHeroesOptimalMoveChance : parameters.AutoPlayEnemiesOptimalMoveChance);
        _score.Object.SetActive(isTarget);
        var verdict = scores.Of(creature);
        (_score.Value, _score.Color) = (verdict.Words, !verdict.Possible ? None : verdict.Best ? Good : Fair);
    }

    static string ChancesOf(CreatureBattleState creature, float share)
    {
        return $"Tile: {Percent(creature.OptimalTileTargetChance)}<br>Match: {Percent(creature.OptimalTileMatchChance)}<br>Skill: {Percent(creature.OptimalSkllTargetChance)}";

        string Percent(float chance) => (chance * share).ToString("0.#%", CultureInfo.InvariantCulture);
    }
}
