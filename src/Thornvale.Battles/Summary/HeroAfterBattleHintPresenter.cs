namespace Thornvale.Battles.Summary;

/// <summary>A tip under a hero; a click leads to where it can be followed.</summary>
public sealed class HeroAfterBattleHintPresenter : Component, IClickable
{
    [SceneField] Image _icon = null!;
    [SceneField] LocalizableText _text = null!;
    [Inject] IAssets _assets = null!;

    public void Setup(HeroHint? hint)
    {
        Object.SetActive(hint != null);
        if (hint != null) (_icon.Sprite, _text.IDS) = (_assets.Get<Sprite>(hint.Icon), hint.Ids);
    }
}
