using Thornvale.Client.Services.Resources;

namespace Thornvale.Shop;

public sealed class ResourceGroupView : Component
{
    [SceneField] Heading _title = null!;
    [SceneField] SceneObject _cards = null!;
    [SceneField] Template _card = null!;
    readonly List<ResourceCardView> _views = [];

    /// <param name="group">Nothing hides it.</param>
    public void Show(ResourceGroup? group, Func<ResourceCard, Task> open)
    {
        Object.SetActive(group != null);
        if (group == null) return;
        _title.TitleIds = group.Title;
        while (_views.Count < group.Cards.Count) _views.Add(_card.Instantiate<ResourceCardView>(_cards));
        foreach (var (index, view) in _views.Index()) view.Show(group.Cards.ElementAtOrDefault(index), open);
    }
}
