using Thornvale.Shop.Shop.Purchase;

namespace Thornvale.Shop.Notices;

public sealed class HeroesSpotlightWindowPresenter : WindowPresenter<HeroesSpotlightWindow>
{
    const float FadeOut = .1f, FadeIn = .3f;

    [SceneField] CanvasGroup _hero = null!;
    [SceneField] Image _ground = null!;
    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] ImageFromUrl _banner = null!;
    [SceneField] Text _ribbon = null!, _name = null!, _class = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] SceneObject _skills = null!;
    [SceneField] Template _skill = null!;
    [SceneField] SelectColorButton[] _colors = [];
    /// <summary>By tile colour.</summary>
    [SceneField] Sprite[] _grounds = [];
    [Inject] LocalizationManager _texts = null!;
    readonly List<CreatureSkillRow> _rows = [];

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        var model = Model;
        (Frame.Title, _ribbon.Value) = (_texts.GetTextOrWords(model.News.Title), _texts.GetTextOrWords(model.News.RibonTitle));
        foreach (var button in _colors) DisposeOnUnbind(button.Subscribe(() => model.ColorChosen(button.Color)));
        Show();
        Follow(model, ShowColors);
        model.OnChange += Change;
        DisposeOnUnbind(new GenericDisposable(() => model.OnChange -= Change));
    }

    protected override void UnbindModel()
    {
        _figure.CleanUp();
        _banner.CleanUp();
    }

    void Change() => new Sequence().For(_hero).Append(_hero.FadeTo(0, FadeOut)).Append(Show).Append(_hero.FadeTo(1, FadeIn));

    void ShowColors()
    {
        foreach (var button in _colors) (button.Selected, button.Off) = (button.Color == Model.CurrentChosenColor, !Model.ColorOptions.Contains(button.Color));
    }

    void Show()
    {
        if (!HasModel || Model.CurrentHero is not { } hero) return;
        _ground.Sprite = _grounds.For(hero.Color);
        var picture = hero.Assets.GetValueOrDefault("hero", "");
        _banner.SetupOrDisable(picture);
        _figure.Object.SetActive(picture.Length == 0);
        if (picture.Length == 0 && Model.Creature is { } known) _figure.Show(known.AppearanceId);
        (_name.Value, _class.Value, _stars.Count) = (Model.CurrentHeroName, Model.CurrentHeroClass, hero.Ascension);
        foreach (var row in _rows) row.Object.Destroy();
        _rows.Clear();
        foreach (var skill in Model.Skills)
        {
            var row = _skill.Instantiate<CreatureSkillRow>(_skills);
            row.SetupWords(skill);
            _rows.Add(row);
        }
    }
}
