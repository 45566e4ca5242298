using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Combat.Engine;
using Thornvale.Stage;

namespace Thornvale.Battles.Board;

/// <summary>Counts the damage that a side has taken.</summary>
public sealed class TeamDamageCounterPresenter : Component
{
    [SceneField] LocalizableText _text = null!;
    [Inject] LocalizationManager _texts = null!;
    Func<long>? _damage;

    public void Setup(bool visible, Func<long> damage)
    {
        _damage = damage;
        Object.SetActive(visible);
        Refresh();
    }

    public void Refresh()
    {
        if (Object.ActiveSelf && _damage != null) _text.SetParameters(_texts.FormatAsNumber((float)_damage()));
    }
}
