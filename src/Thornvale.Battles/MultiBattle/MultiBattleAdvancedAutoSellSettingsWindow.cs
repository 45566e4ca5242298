using Thornvale.Client.Services.Battles;

namespace Thornvale.Battles.MultiBattle;

/// <summary>The player picks what is sold, rarity by rarity. Nothing changes before he saves it.</summary>
public sealed class MultiBattleAdvancedAutoSellSettingsWindow : IQuestion<bool>
{
    readonly WindowStack _windowStack;
    readonly MultiBattleAdvancedAutoSellSettingsFilter _saved;

    public MultiBattleAdvancedAutoSellSettingsWindow(WindowStack windowStack, MultiBattleAdvancedAutoSellSettingsFilter saved)
    {
        (_windowStack, _saved) = (windowStack, saved);
        Filter.CopyFrom(saved);
    }

    public event Action? OnRefresh;

    public MultiBattleAdvancedAutoSellSettingsFilter Filter { get; } = new();

    /// <param name="rarity">UNDEFINED asks about all of them together.</param>
    public bool IsSelected(CreatureRarity rarity, int stars) => rarity == CreatureRarity.UNDEFINED
        ? Filter.GetSelectedRaritiesForStar(stars).Count() == MultiBattleAdvancedAutoSellSettingsFilter.Rarities.Count : Filter.Contains(stars, rarity);

    public void Toggle(CreatureRarity rarity, int stars)
    {
        var selected = !IsSelected(rarity, stars);
        if (rarity == CreatureRarity.UNDEFINED) Filter.Select(stars, selected);
        else Filter.Select(rarity, stars, selected);
        OnRefresh?.Invoke();
    }

    public void Clear()
    {
        Filter.SelectAll(false);
        OnRefresh?.Invoke();
    }

    public void SaveAction()
    {
        _saved.CopyFrom(Filter);
        _windowStack.Answer(this, true).Forget();
    }

    public void Close() => _windowStack.Answer(this, false).Forget();
}
