using Thornvale.Client.Services.Refresh;

namespace Thornvale.Altar.Summoning.Boosts;

public sealed class BoostStripPresenter : PanelBase<BoostStrip>
{
    [SceneField] Button _button = null!;
    [SceneField] ImageFromBundle2 _icon = null!;
    [SceneField] SceneObject _iconBox = null!, _heroesBox = null!;
    [SceneField] SimpleHeroIcon[] _heroes = null!;
    [SceneField] LocalizableText _label = null!;
    [SceneField] Text _timer = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] RefreshTimer _refreshTimer = null!;

    protected override void BindModel()
    {
        var model = Model;
        DisposeOnUnbind(_button.Subscribe(model.OpenInfoWindow));
        DisposeOnUnbind(_refreshTimer.AddListener(new()
        {
            Name = "Scrolls Boost",
            Condition = now => model.Boost is { EndTimestamp: > 0 } boost && now >= boost.EndTimestamp,
            OnTick = ShowTime,
            OnRefresh = _ => model.Refresh(),
        }, updateOnAdd: true));
        model.OnChange += Refresh;
        Refresh();
    }

    protected override void UnbindModel() => Model.OnChange -= Refresh;

    void ShowTime(long now)
    {
        _timer.Object.SetActive(Model.Boost is { EndTimestamp: > 0 and < long.MaxValue });
        if (Model.Boost is { } boost) _timer.Value = _texts.FormatAsTimer(Math.Max(0, boost.EndTimestamp - now), 3);
    }

    void Refresh()
    {
        Object.SetActive(Model.Boost != null);
        if (Model.Boost is not { } boost) return;
        _label.IDS = Model.Label;
        var heroes = Model.Heroes;
        _iconBox.SetActive(heroes.Count == 0);
        _heroesBox.SetActive(heroes.Count > 0);
        if (heroes.Count == 0) _icon.Setup(AssetPaths.BoostIconBig(boost.Type));
        foreach (var (place, icon) in _heroes.Index())
        {
            icon.Object.SetActive(place < heroes.Count);
            if (place >= heroes.Count) continue;
            var hero = heroes[place];
            icon.Setup(hero.AppearanceId, hero.BaseAscension, awake: 0, () => Model.ShowHero(hero));
        }
    }
}
