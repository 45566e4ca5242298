namespace Thornvale.Shop.Offers.Sets;

/// <summary>Lets the player choose a gear set. It answers with its id, or with nothing when he leaves all as it was.</summary>
public sealed class SetSelectionWindow(WindowStack windows, IReadOnlyList<string> sets, string selected) : IQuestion<string>, IChanges
{
    public event Action? OnChange;

    public IReadOnlyList<string> Sets => sets;
    public string Selected { get; private set; } = selected;
    public bool HasSelectedSet => sets.Contains(Selected);

    public void Select(string set)
    {
        Selected = set;
        OnChange?.Invoke();
    }

    public void Save() => windows.Answer(this, Selected).Forget();
    public void Close() => windows.Close(this).Forget();
}
