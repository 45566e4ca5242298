using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Growth.Feeding;

/// <summary>When nobody can give a hero more, the blackboard shows what he waits for. The chalk drawing turns to gold with what he has done for it.</summary>
public sealed class LessonGoal : Component
{
    [SceneField] Image _sketch = null!, _gold = null!;
    [SceneField] Sprite _star = null!, _starSketch = null!, _book = null!, _bookSketch = null!;
    [SceneField] Text _progress = null!;
    [SceneField] LocalizableText _words = null!;
    [SceneField] ActionButton _way = null!;
    [Inject] HeroesScene _heroesScene = null!;
    [Inject] LocalizationManager _texts = null!;
    HeroPlace? _place;

    protected override void Awake() => _way.Subscribe(() => _heroesScene.Open(_place!, pushBack: false));

    /// <param name="words">The key of why he has to wait.</param>
    public void Show(FeedingTab tab, Creature hero, string words, IEnumerable<string> parameters)
    {
        (_gold.Sprite, _sketch.Sprite) = tab.Mode == Mode.SKILLS_LEVEL_UP ? (_book, _bookSketch) : (_star, _starSketch);
        var (from, now, to) = tab.Progress;
        _progress.Value = to == 0 ? "" : _texts.FormatAsScope(now, to);
        _gold.FillTo(to > from ? (float)(now - from) / (to - from) : tab.Way == null ? 1 : 0, .6f).From(0).Ease(Eases.OutCubic);
        _words.SetIdsWithParams(words, parameters);
        _place = tab.Way is { } way ? new(way, hero.Id) : null;
        _way.Object.SetActive(_place != null);
        if (_place != null) _way.LabelIds = $"heroes.buttons.{_place.Mode.ToString().ToLowerInvariant()}";
    }
}
