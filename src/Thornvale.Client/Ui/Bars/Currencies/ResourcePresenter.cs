using SkiaSharp;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Bars;

/// <summary>What the player has of one item, perhaps of as many as he can have.</summary>
public sealed class ResourcePresenter : Component, IContentSize
{
    [SceneField] CurrencyPill _pill = null!;
    [SceneField] SceneObject _glow = null!;
    /// <summary>Tells that nothing is left.</summary>
    [SceneField] SKColor _zeroColor = Palette.Negative;
    [Inject] IAssets _assets = null!;
    [Inject] LocalizationManager _texts = null!;

    public CurrencyPill Pill => _pill;
    public bool CanBuy { set => _pill.CanBuy = value; }

    /// <summary>A short number leaves room to a long one beside it, so that all have one size.</summary>
    public float ContentSize(int axis) => axis == 0 ? _pill.NeededWidth : Rect.Size.Y;

    public void SetItemType(string itemId) => _pill.Icon = _assets.Get<Sprite>(AssetPaths.ItemIconSmall(itemId));
    public void SetGlow(bool glow) => _glow.SetActive(glow);

    /// <summary>Never more than the player has.</summary>
    public void SetValueDown(int value) => _pill.Value = value > 0 ? _texts.FormatAsCurrency(value) : _texts.FormatAsCurrency(value, _zeroColor);

    public void SetValueDown(int value, int maximum)
    {
        if (maximum <= 0) return;
        _pill.Value = value > 0 ? _texts.FormatAsCurrencyScope(value, maximum) : _texts.FormatAsCurrencyScope(value, maximum, _zeroColor, SKColors.White);
    }
}
