using Thornvale.Altar.Summoning.Opening;

namespace Thornvale.Altar.Summoning.Details;

public sealed class ScrollsAltarDetailsPanelPresenter : PanelBase<ScrollsAltarDetailsPanel>
{
    [SceneField] SummonScreen _screen = null!;
    [Inject] LocalizationManager _texts = null!;

    public override void Initialize() => RegisterPresenter(model => model.Help, _screen.Help);

    protected override void BindModel()
    {
        var model = Model;
        model.OnChange += Refresh;
        model.Summon.Changed += Follow;
        DisposeOnUnbind(_screen.Chances.Subscribe(model.ShowChances));
        (_screen.Heroes.AllClicked, _screen.Heroes.HeroClicked, _screen.Stage.HeroClicked) = (model.ShowPotentialHeroes, model.OpenHeroWindow, model.OpenHeroWindow);
        ShowHeroes(CancelOnUnbind()).Forget();
        Refresh();
        Follow();
    }

    protected override void UnbindModel()
    {
        Model.OnChange -= Refresh;
        Model.Summon.Changed -= Follow;
        _screen.Clear();
    }

    async Task ShowHeroes(CancellationToken cancel)
    {
        _screen.Heroes.Show([]);
        var heroes = await Model.GetPotentialHeroes();
        if (!cancel.IsCancellationRequested) _screen.Heroes.Show(heroes);
    }

    void Refresh()
    {
        var item = Model.Item;
        _screen.Title.TitleIds = item.IsShard ? LocalizationHelper.ScrollShardNameKey(item.Id) : LocalizationHelper.ScrollNameKey(item.Id);
        _screen.Plaque.Label = item.IsShard
            ? _texts.FormatAsScope(Model.Amount, item.OpenCost.Cost) : _texts.GetText("altar.owned", _texts.FormatAsNumber(Model.Amount));
        _screen.Rarities.Show(Model.Rarities, Model.GuaranteedRarity, Model.IsLegendBlessed, Model.Boost);
        _screen.ShowPity(Model.Pity, Model.Streak, Model.Guarantee);
    }

    void Follow() => _screen.Follow(Model.Summon.Stage, Model.Item.Id, () => Play(CancelOnUnbind()));

    async Task Play(CancellationToken cancel)
    {
        var (model, heroes, stage) = (Model, Model.Summon.Heroes, _screen.Stage);
        if (model.Summon.Stage == OpenScrollStage.RESULTS)
        {
            await stage.Return(heroes, cancel);
            return;
        }
        model.ReportHeroes();
        switch (model.Summon.Stage)
        {
            case OpenScrollStage.SELECTION_REQUIRED:
                await stage.Bless(model.Item.Id, model.Summon.HighestRarity, cancel);
                model.ContinueWithSelection();
                return;
            case OpenScrollStage.SELECTED:
                await stage.Welcome(model.Item.Id, heroes[0], cancel);
                break;
            default:
                await stage.Open(model.Item.Id, heroes, model.CanSkipAnimation, cancel);
                break;
        }
        model.Continue();
    }
}
