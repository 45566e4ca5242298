namespace Thornvale.Social.Events;

/// <summary>A battle of an event: who waits there, the player's stars, and the way in.</summary>
public sealed class EventBattleListItemPresenter : Component
{
    [SceneField] LocalizableText _battleName = null!;
    [SceneField] StarRow _battleStars = null!;
    [SceneField] EnemyIcon[] _opponents = null!;
    [SceneField] ActionButton _fightButton = null!, _rewardsButton = null!, _rulesButton = null!, _requirementsButton = null!;
    [SceneField] Button _lockedButton = null!;
    [SceneField] SceneObject _infos = null!, _unlockedGroup = null!;
    EventBattleListItem? _battle;
    BattleEventPanel? _panel;

    protected override void Awake()
    {
        _fightButton.Subscribe(() => _panel!.StartBattle(_battle!));
        _rewardsButton.Subscribe(() => _panel!.ShowRewards(_battle!));
        _rulesButton.Subscribe(() => _panel!.ShowRules(_battle!));
        _requirementsButton.Subscribe(() => _panel!.ShowRequirements(_battle!));
        _lockedButton.Subscribe(() => _panel!.ShowLockedToast());
        foreach (var (index, opponent) in _opponents.Index()) opponent.Subscribe(() => _panel!.ShowEnemy(_battle!, _battle!.Enemies[index]));
    }

    public void Show(EventBattleListItem battle, BattleEventPanel panel)
    {
        (_battle, _panel) = (battle, panel);
        _battleName.IDS = LocalizationHelper.HexMapTileName(battle.Id);
        _battleStars.Count = battle.Stars;
        _unlockedGroup.SetActive(battle.IsUnlocked);
        _infos.SetActive(panel.HasDifficulties);
        _lockedButton.Object.SetActive(!battle.IsUnlocked);
        _fightButton.SetIconWithValue(battle.Config.GetPrice());
        foreach (var (index, opponent) in _opponents.Index())
        {
            opponent.Object.SetActive(index < battle.Enemies.Count);
            if (index < battle.Enemies.Count) opponent.Setup(battle.Enemies[index]);
        }
    }
}
