namespace Thornvale.Battles.Board;

/// <summary>How far the combo has come, and what it adds to the attack.</summary>
public sealed class BattlefieldComboPanelPresenter : Component
{
    [SceneField] LocalizableText _combo = null!, _bonus = null!;
    [SceneField] CanvasGroup _group = null!;
    [Inject] LocalizationManager _texts = null!;
    int _comboValue;
    bool _shown;

    public void SetActive(bool active)
    {
        _shown = active;
        Object.SetActive(active);
    }

    public void Show()
    {
        if (_shown) return;
        SetActive(true);
        _comboValue = 0;
        Tweens.Current.Kill(_group); // it may still be on its way out
        _group.FadeTo(1, .25f).From(0);
    }

    public void Hide()
    {
        if (!_shown) return;
        _shown = false;
        _group.FadeTo(0, .25f).Delay(.2f).OnComplete(() => Object.SetActive(_shown));
    }

    public void SetValues(int combo, int percent)
    {
        if (combo == _comboValue) return;
        _comboValue = combo;
        _combo.SetParameters(_texts.FormatAsShortNumber(combo));
        _bonus.SetParameters(_texts.FormatAsRawNumber(percent));
        _combo.Rect.Scale = new(1.2f);
        _combo.Rect.ScaleTo(1, .3f);
    }
}
