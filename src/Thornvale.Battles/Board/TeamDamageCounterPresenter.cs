using Thornvale.Client.Services.Localization;

namespace Thornvale.Battles.Board;

/// <summary>Counts the damage that a side has taken in the whole battle.</summary>
public sealed class TeamDamageCounterPresenter : Component
{
    [SceneField] LocalizableText _text = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    BattlefieldStats? _stats;
    BattleTeam _teamType;
    long _currentValue;

    public void Setup(bool visible, BattlefieldStats stats, BattleTeam teamType)
    {
        (_stats, _teamType, _currentValue) = (stats, teamType, 0);
        Object.SetActive(visible);
        Show();
    }

    public void Refresh()
    {
        if (!Object.ActiveSelf || _stats == null) return;
        var value = _stats.CreaturesStats.Creatures.Values.Where(creature => creature.Team == _teamType)
            .Sum(creature => (long)creature.GetTotalReceiveDamage());
        if (value == _currentValue) return;
        _currentValue = value;
        Show();
        new Sequence().Id("team-damage-counter").Append(Rect.ScaleTo(1.15f, .05f)).Interval(.1f).Append(Rect.ScaleTo(1, .15f));
    }

    void Show() => _text.SetParameters(_currentValue.ToString("N0", _localizationManager.GetCultureInfo()));
}
