using Thornvale.Maps.HexMaps.Grind;
using ViewType = Thornvale.Maps.HexMaps.HexSceneTopView.ViewType;

namespace Thornvale.Maps.HexMaps;

public sealed class HexSceneTopViewPresenter : PanelBase<HexSceneTopView>
{
    [SceneField] TitleRibbon _mapName = null!;
    [SceneField] SceneObject _infoPanel = null!, _drops = null!;
    [SceneField] DropDown _difficulty = null!;
    [SceneField] SceneObject[] _sets = null!;
    [SceneField] PrizeList _rewards = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] ExclusivePanelManager _content = null!;
    [SceneField] HexMapPanelPresenter _map = null!;
    [SceneField] GrindPanelPresenter _grind = null!;
    [SceneField] CustomToggle _grindToggle = null!;
    [SceneField] SignButton _bag = null!;
    [Inject] LocalizationManager _texts = null!;
    bool _looksIntoBag;

    public override void Initialize()
    {
        RegisterDataPresenter(_content);
        _content.PresenterMap.Register<HexMapPanel>(_map);
        _content.PresenterMap.Register<GrindPanel>(_grind);
        RegisterPresenter(view => view.WebContent, _help);
    }

    protected override void BindModel()
    {
        _difficulty.Changed += ChangeDifficulty;
        _difficulty.Refused += RefuseDifficulty;
        _grindToggle.ClickAction += SwitchView;
        DisposeOnUnbind(new GenericDisposable(() =>
        {
            _difficulty.Changed -= ChangeDifficulty;
            _difficulty.Refused -= RefuseDifficulty;
            _grindToggle.ClickAction -= SwitchView;
        }));
        _looksIntoBag = false;
        DisposeOnUnbind(_bag.Subscribe(() =>
        {
            _looksIntoBag = !_looksIntoBag;
            Refresh();
        }));
        foreach (var (place, set) in _sets.Index()) DisposeOnUnbind(set.Get<Button>()!.Subscribe(() => Model.OpenSetDetailsTooltip(Model.GearSets[place])));
        _content.InitializeWith(Model.CurrentPanel);
        Follow(Model, Refresh);
    }

    void SwitchView(bool showsList) => Model.SwitchViewAction(showsList ? ViewType.MAP : ViewType.GRIND);
    void ChangeDifficulty(int index) => Model.ChangeDifficultyAction(Model.Difficulties.ElementAt(index).Difficulty);
    void RefuseDifficulty(int index) => Model.RefuseDifficulty(Model.Difficulties.ElementAt(index).Difficulty);

    void Refresh()
    {
        if (_content.TargetPanel != Model.CurrentPanel) _content.SwitchTo(Model.CurrentPanel).Forget();
        _infoPanel.SetActive(!Model.InTutorial);
        _mapName.TitleIds = LocalizationHelper.RegionName(Model.HexMapState!.Id);
        // On the map the Path has their place until the player asks for them.
        var showsMap = Model.CurrentView == ViewType.MAP;
        _bag.Object.SetActive(showsMap);
        _drops.SetActive(!showsMap || _looksIntoBag);
        _grindToggle.SetEnabled(Model.CanUseGrindMode);
        _grindToggle.Setup(Model.CurrentView == ViewType.GRIND);
        var difficulties = Model.Difficulties.ToArray();
        _difficulty.Object.SetActive(difficulties.Length > 1);
        _difficulty.Options = [.. difficulties.Select(level => _texts.GetText($"hexmap.grind.difficulty_{level.Difficulty}".ToLowerInvariant()))];
        _difficulty.Inactive = [.. difficulties.Index().Where(level => !level.Item.Open).Select(level => level.Index)];
        _difficulty.SetSilently(Array.FindIndex(difficulties, level => level.Difficulty == Model.HexMapState.Difficulty));
        _sets.Fill<ColoredIcon, string>(Model.GearSets, (icon, set) => icon.Setup(set));
        _rewards.SetPrizeList(Model.CommonRewards, reward => Model.OpenRewardTooltipAction(reward).Forget());
    }
}
