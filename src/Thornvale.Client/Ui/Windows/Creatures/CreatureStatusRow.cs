using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;
using Thornvale.Combat.Rules;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Something that works on a creature now, and for how long.</summary>
public sealed class CreatureStatusRow : Component
{
    [SceneField] ItemSlot _slot = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] Image _progress = null!;
    [SceneField] LocalizableText _name = null!, _turns = null!;
    [SceneField] Text _nameText = null!, _description = null!;
    [SceneField] SceneObject _timer = null!;
    [Inject] LocalizationManager _localizationManager = null!;

    public void Setup(CreatureStatus status)
    {
        _picture.Setup(status.Icon);
        (_slot.Amount, _progress.FillAmount) = ($"{status.Count}", status.Progress);
        _name.IDS = status.Name;
        _nameText.Color = status.Beneficial switch { true => Palette.Positive, false => Palette.Negative, null => Palette.Text };
        _description.Value = HighlightedNumbers.In(_localizationManager.GetText(status.Description));
        _timer.SetActive(status.Turns > 0 && !TimedEffect.IsEndless(status.Turns));
        _turns.SetIdsWithParams("creature.turns", $"{status.Turns}");
    }
}
