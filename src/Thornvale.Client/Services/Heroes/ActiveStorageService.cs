namespace Thornvale.Client.Services.Heroes;

/// <summary>Which storage the lists of heroes show, the same on all screens.</summary>
public sealed class ActiveStorageService
{
    event Action<int>? OnIndexChange;

    public int ActiveStorageIndex { get; set; } = 1;

    public void ChangeActiveStorage(int newIndex)
    {
        if (newIndex == ActiveStorageIndex) return;
        ActiveStorageIndex = newIndex;
        OnIndexChange?.Invoke(newIndex);
    }

    public IDisposable Subscribe(Action<int> changed)
    {
        OnIndexChange += changed;
        return new GenericDisposable(() => OnIndexChange -= changed);
    }
}
