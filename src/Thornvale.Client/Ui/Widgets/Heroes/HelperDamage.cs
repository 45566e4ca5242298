namespace Thornvale.Client.Ui.Widgets;

/// <summary>What the dragon has dealt, or potions, as a part of what all have.</summary>
public sealed class HelperDamage : Component
{
    [SceneField] Image _picture = null!;
    [SceneField] Text _damage = null!;
    [SceneField] ThinBar _share = null!;
    [Inject] LocalizationManager _texts = null!;

    public Sprite Picture { set => _picture.Sprite = value; }

    public void Setup(long damage, float all)
    {
        _damage.Value = _texts.FormatAsNumber(damage);
        _share.Reset(all > 0 ? damage / all : 0);
    }
}
