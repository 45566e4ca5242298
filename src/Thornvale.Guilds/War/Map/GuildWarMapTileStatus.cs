using System.Numerics;

namespace Thornvale.Guilds.War;

/// <summary>What stands over a field: its number, its squads, what its capture brings, and the leader's mark.</summary>
public sealed class GuildWarMapTileStatus : Component
{
    [SceneField] FieldShield _shield = null!;
    [SceneField] Text _points = null!, _chests = null!;
    [SceneField] SceneObject _pips = null!, _danger = null!, _reward = null!, _chestReward = null!;
    [SceneField] Plaque _grace = null!, _treasury = null!;
    [SceneField] AimMark _aim = null!;
    [SceneField] Template _pip = null!;
    [SceneField] Sprite _blue = null!, _red = null!, _lost = null!, _blueFrozen = null!, _redFrozen = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly List<Image> _squads = [];

    public void Show(FieldInfo field, bool isWar, long now)
    {
        var frozen = now <= field.GracePeriodTimestamp;
        _shield.Show(field.DisplayIndex, field.Owned);
        ShowSquads(!field.Available ? 0 : isWar && !frozen ? field.TotalTeamsCount : field.TeamSlotsCount, field.ActiveTeamsCount,
            field.Owned ? frozen ? _blueFrozen : _blue : frozen ? _redFrozen : _red);
        _aim.Show(field.HasAim ? field.AimType == FieldAimType.NONE ? FieldAimType.ATTACK : field.AimType : FieldAimType.NONE);
        _danger.SetActive(field.Available && field.UnderAttack);
        _danger.Rect.AnchoredPosition = _aim.Rect.AnchoredPosition * new Vector2(field.HasAim ? -1 : 1, 1); // side by side
        _reward.SetActive(field.BonusPoints > 0);
        _points.Value = _texts.FormatAsNumber(field.BonusPoints, withSign: true);
        _chestReward.SetActive(field.BonusChests > 0);
        _chests.Value = _texts.FormatAsNumber(field.BonusChests, withSign: true);
        _treasury.LabelIds = field.TreasuryIds;
        _treasury.Object.SetActive(field.TreasuryIds.Length > 0);
        ShowTime(field, now);
    }

    public void ShowTime(FieldInfo field, long now)
    {
        var left = field.GracePeriodTimestamp - now;
        _grace.Object.SetActive(left > 0 && field.Available);
        if (left > 0) _grace.Label = _texts.FormatAsTimer(left, 2);
    }

    void ShowSquads(int count, int active, Sprite standing)
    {
        while (_squads.Count < count) _squads.Add(_pip.Instantiate<Image>(_pips));
        foreach (var (index, squad) in _squads.Index())
        {
            squad.Object.SetActive(index < count);
            squad.Sprite = index < active ? standing : _lost;
        }
        _pips.SetActive(count > 0);
    }
}
