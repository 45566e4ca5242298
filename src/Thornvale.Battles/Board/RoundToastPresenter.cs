namespace Thornvale.Battles.Board;

/// <summary>Tells whose turn begins, once for turns in a row.</summary>
public sealed class RoundToastPresenter : Component
{
    [SceneField] Image _band = null!;
    [SceneField] Medal _medal = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] CanvasGroup _group = null!;
    [Inject] IAssets _assets = null!;
    CreatureBattleState? _lastCreature;
    int _lastTurn;

    public Sequence RoundStarted(CreatureBattleState creature, int turn)
    {
        var again = creature == _lastCreature && _lastTurn + 1 >= turn;
        (_lastCreature, _lastTurn) = (creature, turn);
        if (again) return new Sequence();
        _band.Sprite = _assets.Get<Sprite>(creature.Team == BattleTeam.HEROES ? "band_turn" : "band_foe");
        _medal.Portrait = _assets.Get<Sprite>(AssetPaths.Avatar(creature.Creature.AppearanceId));
        _medal.TileColor = creature.Creature.GetAppearanceColor();
        _name.IDS = LocalizationHelper.CreatureName(creature.Creature.CreatureConfigId);
        _group.Alpha = 0;
        Object.SetActive(true);
        return new Sequence().Append(_group.FadeTo(1, .25f)).Interval(.25f).Append(_group.FadeTo(0, .5f)).OnEnd(() => Object.SetActive(false));
    }

    public void Cleanup() => (_lastCreature, _lastTurn) = (null, 0);
}
