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
        Stand(_narrator.Rect, 182);
        Stand(_name.Rect, 250);
        _name.TitleIds = name;
        DisposeOnUnbind(_box.Show(Model));
    }

    /// <summary>So far from the edge at which the narrator stands.</summary>
    void Stand(RectTransform part, float distance)
    {
        var (side, height, pivot) = (Model.AtRight ? 1 : 0, part.AnchorMin.Y, part.Pivot.Y);
        (part.AnchorMin, part.AnchorMax, part.Pivot) = (new(side, height), new(side, height), new(side, pivot));
        part.AnchoredPosition = part.AnchoredPosition with { X = Model.AtRight ? -distance : distance };
    }

    static (string, string) Hero(string id) => (id, LocalizationHelper.CreatureName(id));
    static (string, string) Narrator(string id) => (id, $"narrator.{id}");
}
