using Thornvale.Altar.Summoning.Opening;
using Thornvale.Client.Services.Refresh;

namespace Thornvale.Altar.Summoning.Special;

public sealed class SpecialGachaPanelPresenter : PanelBase<SpecialGachaPanel>
{
    const string Scroll = "scroll_periodic";

    [SceneField] SummonScreen _screen = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] RefreshTimer _refreshTimer = null!;
    string? _gacha;

    public override void Initialize() => RegisterPresenter(model => model.Help, _screen.Help);

    protected override void BindModel()
    {
        _gacha = null;
        _screen.Title.TitleIds = "periodic_gacha.title";
        var model = Model;
        DisposeOnUnbind(_screen.Chances.Subscribe(model.OpenChanceWindow));
        (_screen.Heroes.AllClicked, _screen.Heroes.HeroClicked, _screen.Stage.HeroClicked) = (() => model.OpenInfoWindow().Forget(), model.ShowHero, model.ShowHero);
        DisposeOnUnbind(_refreshTimer.AddListener(new()
        {
            Name = "Special summon", OnTick = ShowTime, RemoveOnRefresh = true,
            Condition = now => model.Summon.IsIdle && model.Gacha is { EndTimestamp: > 0 } gacha && !gacha.Runs(now),
            OnRefresh = success => { if (success) model.End().Forget(); },
        }, updateOnAdd: true));
        Follow(model, Refresh);
    }

    protected override void UnbindModel() => _screen.Clear();

    void ShowTime(long now)
    {
        _screen.Plaque.Object.SetActive(Model.Gacha is { EndTimestamp: > 0 });
        if (Model.Gacha is { } gacha)
            _screen.Plaque.Label = _texts.GetText("periodic_gacha.time_left", _texts.FormatAsTimer(Math.Max(0, gacha.EndTimestamp - now), 3));
    }

    void Refresh()
    {
        if (Model.Gacha is { } gacha && gacha.Id != _gacha)
        {
            _gacha = gacha.Id;
            _screen.Heroes.Show(Model.Service.HeroesOf(gacha));
        }
        var (service, pity) = (Model.Service, Model.Service.PityState);
        var chances = Model.Gacha == null ? new Dictionary<CreatureRarity, float>() : service.ChancesOf(Model.Gacha);
        _screen.Rarities.Show([.. chances.Keys], pity == PitySystemState.GUARANTEE ? ScrollChances.GetRarest(chances) : default);
        _screen.ShowPity(pity, service.UnluckySummons, service.PityGuarantee);
        _screen.Follow(Model.Summon.Stage, Scroll, () => Play(Model.Summon.Heroes[0], CancelOnUnbind()));
    }

    async Task Play(CreatureConfig hero, CancellationToken cancel)
    {
        var model = Model;
        if (model.Summon.Stage == OpenScrollStage.RESULTS)
        {
            await _screen.Stage.Return([hero], cancel);
            return;
        }
        model.ReportHero(hero);
        await _screen.Stage.Open(Scroll, [hero], canSkip: hero.Rarity <= CreatureRarity.RARE, cancel);
        model.Summon.Finish();
    }
}
