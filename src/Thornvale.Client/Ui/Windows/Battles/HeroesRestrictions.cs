using System.Numerics;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>What heroes must be in one respect: any of these, or whatever they like.</summary>
public sealed class HeroesRestrictions : Component
{
    [SceneField] Heading _heading = null!;
    [SceneField] GridGroup _values = null!;
    [SceneField] SceneObject _none = null!;
    [SceneField] Template _value = null!;
    /// <summary>For values with words, and for those that are only a picture.</summary>
    [SceneField] Vector2 _wide = default, _small = default;

    [TextKey] public string TitleIds { set => _heading.TitleIds = value; }

    public void Setup<T>(IEnumerable<T> values) where T : notnull
    {
        FilterLook[] looks = [.. values.Select(value => FilterLook.Of(value))];
        foreach (var old in _values.Object.Children.ToArray()) old.Destroy();
        foreach (var look in looks)
        {
            var shown = _value.Instantiate<FilterButton>(_values.Object);
            shown.Look = look;
            shown.Object.Get<Button>()!.Interactable = false;
        }
        _values.Cell = looks.All(look => look.IsSmall) ? _small : _wide;
        _values.Object.SetActive(looks.Length > 0);
        _none.SetActive(looks.Length == 0);
    }
}
