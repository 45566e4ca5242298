namespace Thornvale.Arena.Pvp;

/// <summary>An opponent, and what a victory over him brings.</summary>
public sealed class PvpOpponentRow : Component
{
    [SceneField] PlayerRow _player = null!;
    [SceneField] Text _arenaPointsIncrease = null!, _winStreakPoints = null!;
    [SceneField] SceneObject _gains = null!, _winStreak = null!, _winBadge = null!;
    [SceneField] Image _flame = null!;
    [SceneField] GenericActionButton _fightButton = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;
    Action? _fight;

    public SceneObject FightButton => _fightButton.Object;

    public void Show(SimpleOpponentInfo opponent, PvpOpponentList list)
    {
        _player.Setup(opponent, () => list.ShowDetails(opponent));
        _player.Off = opponent.IsDefeated;
        _arenaPointsIncrease.Value = _texts.FormatAsNumber(opponent.PointsChange, withSign: true);
        _winStreak.SetActive(opponent.WinStreakArenaPoints > 0);
        _flame.Sprite = _assets.Get<Sprite>(AssetPaths.WinStreakIcon(list.WinStreakLevel));
        _winStreakPoints.Value = _texts.FormatAsNumber(opponent.WinStreakArenaPoints, withSign: true);
        _gains.SetActive(!opponent.IsDefeated);
        _winBadge.SetActive(opponent.IsDefeated);
        _fightButton.Setup("pvp.fight", list.BattleCost);
        _fight = () => list.Fight(opponent);
    }

    protected override void Awake() => _fightButton.Subscribe(() => _fight?.Invoke());
}
