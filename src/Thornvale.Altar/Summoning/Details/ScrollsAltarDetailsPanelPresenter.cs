using Thornvale.Altar.Summoning.Heroes;
using Thornvale.Altar.Summoning.Opening;
using Thornvale.Altar.Summoning.Rarities;
using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Altar.Summoning.Details;

public sealed class ScrollsAltarDetailsPanelPresenter : PanelBase<ScrollsAltarDetailsPanel>
{
    [SceneField] SummonStage _stage = null!;
    [SceneField] CanvasGroup _scrollUi = null!, _pity = null!;
    [SceneField] TitleRibbon _name = null!;
    [SceneField] Plaque _amount = null!;
    [SceneField] RarityStrip _rarities = null!;
    [SceneField] LocalizableText _pityText = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] Button _chances = null!;
    [SceneField] PotentialHeroesPresenter2 _heroes = null!;
    [Inject] LocalizationManager _texts = null!;
    OpenScrollStage? _shown;

    public override void Initialize() => RegisterPresenter(model => model.Help, _help);

    protected override void BindModel()
    {
        _shown = null;
        var model = Model;
        model.OnChanged += Refresh;
        model.Summon.Changed += Follow;
        DisposeOnUnbind(_chances.Subscribe(model.ShowChances));
        (_heroes.AllClicked, _heroes.HeroClicked, _stage.HeroClicked) = (model.ShowPotentialHeroes, model.OpenHeroWindow, model.OpenHeroWindow);
        ShowHeroes(CancelOnUnbind()).Forget();
        Refresh();
        Follow();
    }

    protected override void UnbindModel()
    {
        Model.OnChanged -= Refresh;
        Model.Summon.Changed -= Follow;
        _stage.Clear();
    }

    async Task ShowHeroes(CancellationToken cancel)
    {
        _heroes.Show([]);
        var heroes = await Model.GetPotentialHeroes();
        if (!cancel.IsCancellationRequested) _heroes.Show(heroes);
    }

    void Refresh()
    {
        _name.TitleIds = Model.Item.IsShard ? LocalizationHelper.ScrollShardNameKey(Model.Item.Id) : LocalizationHelper.ScrollNameKey(Model.Item.Id);
        _amount.Label = Model.Item.IsShard ? _texts.FormatAsScope(Model.Amount, Model.Item.OpenCost.Cost) : _texts.GetText("altar.owned", _texts.FormatAsNumber(Model.Amount));
        _rarities.Show(Model.Rarities, Model.GuaranteedRarity, Model.IsLegendBlessed, Model.Boost);
        _pityText.ShowPity(Model.Pity, Model.Streak, Model.Guarantee);
    }

    void Follow()
    {
        var stage = Model.Summon.Stage;
        if (stage == _shown) return;
        _shown = stage;
        Model.Help.SetInteractable(Model.Summon.IsIdle);
        switch (stage)
        {
            case OpenScrollStage.NONE:
                _stage.Rest(Model.Item.Id);
                ShowScrollUi(true);
                break;
            case OpenScrollStage.SENDING_REQUEST:
                ShowScrollUi(false);
                _stage.Await();
                break;
            case OpenScrollStage.RESULTS:
                _pity.FadeTo(1, 1);
                break;
            default:
                Play(stage, CancelOnUnbind()).Forget();
                break;
        }
    }

    void ShowScrollUi(bool visible)
    {
        _scrollUi.Interactable = visible;
        _scrollUi.FadeTo(visible ? 1 : 0, .3f);
        _pity.FadeTo(visible ? 1 : 0, .3f);
    }

    async Task Play(OpenScrollStage stage, CancellationToken cancel)
    {
        (_scrollUi.Alpha, _scrollUi.Interactable) = (0, false);
        var (model, heroes) = (Model, Model.Summon.Heroes);
        model.ReportHeroes();
        switch (stage)
        {
            case OpenScrollStage.SELECTION_REQUIRED:
                await _stage.Bless(model.Item.Id, model.Summon.HighestRarity, cancel);
                model.ContinueWithSelection();
                return;
            case OpenScrollStage.SELECTED:
                await _stage.Welcome(heroes[0], cancel);
                break;
            default:
                await _stage.Open(model.Item.Id, heroes, model.CanSkipAnimation, cancel);
                break;
        }
        model.Continue();
    }
}
