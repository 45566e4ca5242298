using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using static Thornvale.Client.Ui.Panels.DialogPanel;

namespace Thornvale.Client.Ui.Panels;

public sealed class DialogPanelPresenter : PanelCanvasGroup<DialogPanel>
{
    [SceneField] DialogBox _box = null!;
    [SceneField] PrefabFromBundle _narrator = null!;
    [SceneField] TitleRibbon _name = null!;
    [Inject] GameConfig _config = null!;

    protected override void BindModel()
    {
        var heroes = _config.OnboardingConfig.SelectHero;
        var (figure, name) = Model.Narrator switch
        {
            NarratorType.MAGE => Hero(heroes.Red),
            NarratorType.ELF => Hero(heroes.Green),
            NarratorType.DWARF => Hero(heroes.Blue),
            NarratorType.WALTER => Narrator("walter"),
            NarratorType.AYA => Narrator("aya"),
            NarratorType.ALEUS => Narrator("aleus"),
            NarratorType.KANI => Narrator("kani"),
            _ => Narrator("wanda"),
        };
        _narrator.Show(figure);
        Stand(_narrator.Rect);
        Stand(_name.Rect);
        _name.TitleIds = name;
        DisposeOnUnbind(_box.Show(Model));
    }

    /// <summary>As far from the right edge as otherwise from the left one.</summary>
    void Stand(RectTransform part)
    {
        var (side, distance) = (Model.AtRight ? 1 : 0, MathF.Abs(part.AnchoredPosition.X));
        (part.AnchorMin, part.AnchorMax, part.Pivot) = (part.AnchorMin with { X = side }, part.AnchorMax with { X = side }, part.Pivot with { X = side });
        part.AnchoredPosition = part.AnchoredPosition with { X = Model.AtRight ? -distance : distance };
    }

    static (string, string) Hero(string id) => (id, LocalizationHelper.CreatureName(id));
    static (string, string) Narrator(string id) => (id, $"narrator.{id}");
}
