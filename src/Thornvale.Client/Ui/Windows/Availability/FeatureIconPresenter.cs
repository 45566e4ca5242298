using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Windows;

/// <summary>A part of the game that a region opens.</summary>
public sealed class FeatureIconPresenter : Component
{
    [SceneField] ImageFromBundle2 _icon = null!;
    [SceneField] LocalizableText _label = null!;

    public void SetData(string? sprite, string label)
    {
        _icon.Setup(sprite);
        _label.IDS = label;
    }
}
