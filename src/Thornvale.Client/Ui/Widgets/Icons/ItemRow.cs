namespace Thornvale.Client.Ui.Widgets;

/// <summary>Items side by side in rows, the last of them in the middle. Without items it takes no room.</summary>
public sealed class ItemRow : Component
{
    [SceneField] RectTransform _itemsRect = null!, _itemsRectAux = null!;
    [SceneField] Template _icon = null!;
    [SceneField] int _rowLength = 5;

    /// <param name="clicked">What a tap on one of them does; without it, taps go to what lies behind.</param>
    public void Setup(IEnumerable<RewardItem> rewards, Func<RewardItem, Task>? clicked = null)
    {
        Clear();
        // A chest shows what is in it.
        RewardItem[] items = [.. rewards.SelectMany(reward => reward is ChestReward chest ? chest.Rewards : [reward])];
        var inFullRows = items.Length - items.Length % _rowLength;
        foreach (var (index, item) in items.Index())
        {
            var icon = _icon.Instantiate<ItemIcon>((index < inFullRows ? _itemsRect : _itemsRectAux).Object);
            icon.Setup(item);
            icon.Clicked = clicked == null ? null : () => clicked(item);
        }
        _itemsRect.Object.SetActive(inFullRows > 0);
        _itemsRectAux.Object.SetActive(items.Length > inFullRows);
        Object.SetActive(items.Length > 0);
    }

    public void Clear()
    {
        foreach (var icon in _itemsRect.Object.Children.Concat(_itemsRectAux.Object.Children).ToArray()) icon.Destroy();
    }
}
