using System.Numerics;
using Thornvale.Battles.Units;

namespace Thornvale.Battles.Window.Windows;

/// <summary>
/// Explains somebody in the running battle, who stands in the light meanwhile. So the window lies below the stage for an enemy and above
/// the cards for a hero.
/// </summary>
public sealed class BattleCreatureWindowPresenter : CreatureWindowPresenter
{
    const float LampTime = .2f;
    [SceneField] RectTransform _place = null!;
    [SceneField] Image _lamp = null!;
    /// <summary>From the lower edge of the battle to that of the window, and the window's height.</summary>
    [SceneField] Vector2 _belowTheStage = new(28, 1010), _aboveTheCards = new(420, 1130);
    [Inject] CreaturePresentersManager _creaturePresenters = null!;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    SceneObject? _shown;

    protected override void BindModel()
    {
        base.BindModel();
        bool enemy = Model.CreatureType == CreatureType.ENEMY;
        var place = enemy ? _belowTheStage : _aboveTheCards;
        _place.AnchoredPosition = new(0, place.X);
        _place.SetSize(_place.Size with { Y = place.Y });
        _shown = _creaturePresenters.GetPresenter(Model.BattleId)?.Object;
        _lamp.Object.SetActive(enemy && _shown != null);
        if (_shown == null) return;
        _objectHighlighter.SetHighlight(_shown, true);
        if (!enemy) return;
        // The pool of light lies around the feet.
        _lamp.Rect.Position = new(_shown.Rect.WorldBox.Center.X, _shown.Rect.WorldBox.Y - 30);
        _lamp.FadeTo(1, LampTime).From(0);
    }

    protected override void UnbindModel()
    {
        base.UnbindModel();
        if (_shown is { Destroyed: false }) _objectHighlighter.SetHighlight(_shown, false);
        _shown = null;
    }
}
