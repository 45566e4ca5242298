namespace Thornvale.Social.Events;

/// <summary>The battles of an event by difficulty, or all in one list. Each opens when the one before it is won.</summary>
public sealed class EventBattlesList
{
    readonly Dictionary<Difficulty, List<EventBattleListItem>> _items = [];

    public EventBattlesList(Event battleEvent, IReadOnlyList<string> battles, BattleActionsConfig config, bool byDifficulty)
    {
        var states = battleEvent.State.BattleEventState.BattleStateCollection;
        for (var i = 0; i < battles.Count; i++)
        {
            var difficulty = config.GetBattleConfigDifficulty(battles[i]);
            if (config.GetBattleActionConfig(battles[i], difficulty) is not { } battle) continue;
            if (!byDifficulty) difficulty = Difficulty.NORMAL;
            if (!_items.TryGetValue(difficulty, out var list)) _items[difficulty] = list = [];
            list.Add(new(battle, i == 0 || GradeOf(battles[i - 1]) > 0, GradeOf(battles[i])));
        }

        int GradeOf(string id) => states.GetItem(id)?.CompletionGrade ?? 0;
    }

    public IEnumerable<Difficulty> Difficulties => _items.Keys.Order();
    public IReadOnlyList<EventBattleListItem> Of(Difficulty difficulty) => _items.GetValueOrDefault(difficulty, []);

    public int OpenCount => _items.Values.Sum(list => list.Count(battle => battle.IsUnlocked));
    public Difficulty? DifficultyOf(string? battleId) =>
        _items.Where(entry => entry.Value.Exists(battle => battle.Id == battleId)).Select(entry => (Difficulty?)entry.Key).FirstOrDefault();

    /// <summary>Whether the player has come that far.</summary>
    public bool IsOpen(Difficulty difficulty) => Of(difficulty).Any(battle => battle.IsUnlocked);
}
