using Thornvale.Heroes.Index.Gifts;

namespace Thornvale.Heroes.Index.Relics;

public sealed class RelicsIndexRelicDetailsPanelPresenter : PanelBase<RelicsIndexRelicDetailsPanel>
{
    [SceneField] TitleRibbon _name = null!;
    [SceneField] ImageFromBundle2 _icon = null!;
    [SceneField] Image _rays = null!;
    [SceneField] Sprite[] _raysOf = [];
    [SceneField] Text _note = null!, _skill = null!;
    [SceneField] SwipeDetector _stage = null!;
    [SceneField] SignButton _previous = null!, _next = null!, _info = null!;
    [SceneField] ActionButton _heroes = null!;
    [SceneField] LexiconGiftPresenter _gift = null!;
    [Inject] DetailCards _cards = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void Awake()
    {
        _stage.OnSwipeLeft += () => Model.Swipe(1);
        _stage.OnSwipeRight += () => Model.Swipe(-1);
    }

    protected override void BindModel()
    {
        DisposeOnUnbind(_previous.Subscribe(() => Model.Swipe(-1)));
        DisposeOnUnbind(_next.Subscribe(() => Model.Swipe(1)));
        DisposeOnUnbind(_info.Subscribe(Model.ShowRelicInfoWindow));
        DisposeOnUnbind(_heroes.Subscribe(Model.ShowMatchingHeroesWindow));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        var relic = Model.SelectedRelic.Config;
        _name.TitleIds = LocalizationHelper.RelicName(relic.Name);
        _icon.Setup(AssetPaths.RelicPicture(relic.Icon));
        _rays.Sprite = _raysOf.For(relic.Rarity);
        _note.Value = Model.Relic is { } known ? _cards.Of(known).Note : "";
        _skill.Value = Model.Relic is { } data
            ? HighlightedNumbers.In(_texts.GetText(LocalizationHelper.PassiveSkillDescriptionKey(data.LeveledPassiveEffectId))) : "";
        _gift.Setup(Model.Gift);
    }
}
