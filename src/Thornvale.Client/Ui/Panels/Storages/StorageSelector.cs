using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Panels;

/// <summary>Asks where to look for heroes: in the collection or in one of the storages.</summary>
public sealed class StorageSelector : IQuestion<int>
{
    readonly WindowStack _windowStack;

    StorageSelector(WindowStack windowStack, int optionsCount) => (_windowStack, OptionsCount) = (windowStack, optionsCount);

    /// <summary>How many storages there are besides the collection.</summary>
    public int OptionsCount { get; }

    /// <returns>0 when nothing was chosen, 1 for the collection, then the storages.</returns>
    public static Task<int> Query(WindowStack windowStack, int optionsCount) =>
        windowStack.Ask(new StorageSelector(windowStack, optionsCount));

    public void Confirm(int index) => _windowStack.Answer(this, index).Forget();
}
