using Thornvale.Client.Services.Resources;

namespace Thornvale.Shop;

/// <summary>What there is of one thing. It is grey when there is nothing.</summary>
public sealed class ResourceCardView : Component
{
    [SceneField] ItemIcon _icon = null!;
    [SceneField] Text _amount = null!;
    [Inject] ItemLooks _looks = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Show(ResourceCard? card, Func<ResourceCard, Task> open)
    {
        Object.SetActive(card != null);
        if (card == null) return;
        _icon.Setup(_looks.Of(card.Name) with { Amount = card.Note });
        _icon.Off = card.Amount == 0;
        _icon.Clicked = () => open(card);
        (_amount.Value, _amount.Color) = (_texts.FormatAsCurrency(card.Amount), card.Amount > 0 ? Palette.Text : Palette.TextOff);
    }
}
