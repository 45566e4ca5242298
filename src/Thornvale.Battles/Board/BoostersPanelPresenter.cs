using System.Numerics;

namespace Thornvale.Battles.Board;

/// <summary>The boosters that the player brought along.</summary>
public sealed class BoostersPanelPresenter : Component
{
    [SceneField] List<BoosterSlotPresenter> _boosterSlots = null!;

    public IReadOnlyList<BoosterSlotPresenter> BoosterSlots => _boosterSlots;

    public IDisposable Setup(Action<Booster> onBoosterClicked, IEnumerable<Booster> boosters, bool fillEmptySlots)
    {
        var all = boosters.ToArray();
        for (var i = 0; i < _boosterSlots.Count; i++)
        {
            _boosterSlots[i].Object.SetActive(i < all.Length || fillEmptySlots);
            _boosterSlots[i].Setup(i < all.Length ? all[i] : null, onBoosterClicked);
        }
        return new GenericDisposable(Cleanup);
    }

    public void Cleanup()
    {
        foreach (var slot in _boosterSlots) slot.Setup(null, null);
    }

    public void UpdateBoosters(BoosterStatsChange change) => Find(change.Booster)?.UpdateCharges(change.Charges);
    public Vector2 GetAttackPosition(Booster booster) => Find(booster)?.Rect.WorldBox.Center ?? default;

    /// <summary>One at most.</summary>
    public void Highlight(Booster? booster)
    {
        foreach (var slot in _boosterSlots) slot.Highlight(booster != null && slot.Booster == booster);
    }

    BoosterSlotPresenter? Find(Booster booster) => _boosterSlots.Find(slot => slot.Booster == booster);
}
