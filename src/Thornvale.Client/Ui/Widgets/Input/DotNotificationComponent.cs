using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Something waits here: a red dot on the upper right corner of its owner.</summary>
public sealed class DotNotificationComponent : KitPiece
{
    [SceneField] Text _text = null!;

    /// <summary>What stands in the dot.</summary>
    public string Value { get; set { field = value; Refresh(); } } = "!";

    public void Setup(bool value) => Object.SetActive(value);

    protected override void Show() => _text.Value = Value;
}
