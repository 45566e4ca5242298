using Thornvale.Battles.Units.Icons;
using Thornvale.Client.Services.Localization;

namespace Thornvale.Battles.Window.Windows;

/// <summary>A row that explains a lasting ability, in a list about a creature.</summary>
public sealed class PassivePanelPresenter : Component
{
    [SceneField] Image _icon = null!;
    [SceneField] CounterattackPresenter _counter = null!;
    [SceneField] LocalizableText _name = null!, _description = null!;
    [Inject] IAssets _assets = null!;

    public void Setup(IPassiveEffectView view)
    {
        var counted = view as ICounterPassiveEffectView;
        _counter.Object.SetActive(counted != null);
        _icon.Object.SetActive(counted == null);
        if (counted != null) _counter.Setup(counted);
        else _icon.Sprite = _assets.Get<Sprite>(view.EffectIcon);
        _name.IDS = LocalizationHelper.PassiveSkillNameKey(view.PassiveAbilityId);
        _description.IDS = LocalizationHelper.PassiveSkillDescriptionKey(view.PassiveAbilityId);
    }
}
