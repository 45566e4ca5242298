namespace Thornvale.Battles.Modes.Titan;

/// <summary>What is needed of something, and what the player has of it.</summary>
public sealed class TitanCostLine : Component
{
    [SceneField] LocalizableText _label = null!;
    [SceneField] PriceTag _price = null!;
    [SceneField] SceneObject _free = null!;
    [SceneField] SignButton _explain = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;

    public void Setup(TitanRepeatWindow.Line line)
    {
        var cost = line.Cost;
        _label.IDS = line.Label;
        _price.Icon = _assets.Get<Sprite>(AssetPaths.ItemIconSmall(cost.ItemName));
        _price.IconValue = _texts.FormatAsScope(Math.Min(cost.Owned, cost.Needed), cost.Needed);
        _price.Strikethrough = line.IsFree;
        _price.Off = !cost.Fulfilled && !line.IsFree;
        _price.Object.SetActive(cost.Needed > 0);
        _free.SetActive(line.IsFree);
        _explain.Object.SetActive(line.Explain != null);
        if (line.Explain != null) _explain.Subscribe(line.Explain);
    }
}
