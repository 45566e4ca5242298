using Thornvale.Altar.Summoning.Heroes;
using Thornvale.Altar.Summoning.Opening;
using Thornvale.Altar.Summoning.Rarities;
using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Refresh;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Kit;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Rules;

namespace Thornvale.Altar.Summoning.Special;

public sealed class SpecialGachaPanelPresenter : PanelBase<SpecialGachaPanel>
{
    [SceneField] SummonStage _stage = null!;
    [SceneField] CanvasGroup _scrollUi = null!;
    [SceneField] RarityStrip _rarities = null!;
    [SceneField] Button _chances = null!;
    [SceneField] PotentialHeroesPresenter2 _heroes = null!;
    [SceneField] Plaque _timer = null!;
    [SceneField] LocalizableText _pity = null!;
    [SceneField] WebContentPresenter _help = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] RefreshTimer _refreshTimer = null!;
    OpenScrollStage? _shown;
    string? _gacha;

    public override void Initialize() => RegisterPresenter(model => model.Help, _help);

    protected override void BindModel()
    {
        (_shown, _gacha) = (null, null);
        var model = Model;
        DisposeOnUnbind(_chances.Subscribe(model.OpenChanceWindow));
        (_heroes.AllClicked, _heroes.HeroClicked, _stage.HeroClicked) = (() => model.OpenInfoWindow().Forget(), model.ShowHero, model.ShowHero);
        DisposeOnUnbind(_refreshTimer.AddListener(new()
        {
            Name = "Special summon", OnTick = ShowTime, RemoveOnRefresh = true,
            Condition = now => model.Summon.IsIdle && model.Gacha is { EndTimestamp: > 0 } gacha && !gacha.Runs(now),
            OnRefresh = success => { if (success) model.End().Forget(); },
        }, updateOnAdd: true));
        model.OnChanged += Refresh;
        Refresh();
    }

    protected override void UnbindModel()
    {
        Model.OnChanged -= Refresh;
        _stage.Clear();
    }

    void ShowTime(long now)
    {
        _timer.Object.SetActive(Model.Gacha is { EndTimestamp: > 0 });
        if (Model.Gacha is { } gacha) _timer.Label = _texts.GetText("periodic_gacha.time_left", _texts.FormatAsTimer(Math.Max(0, gacha.EndTimestamp - now), 3));
    }

    void Refresh()
    {
        if (Model.Gacha is { } gacha && gacha.Id != _gacha)
        {
            _gacha = gacha.Id;
            _heroes.Show(Model.Service.HeroesOf(gacha));
        }
        var (service, pity) = (Model.Service, Model.Service.PityState);
        var chances = Model.Gacha == null ? new Dictionary<CreatureRarity, float>() : service.ChancesOf(Model.Gacha);
        _rarities.Show([.. chances.Keys], pity == PitySystemState.GUARANTEE ? ScrollChances.GetRarest(chances) : default);
        _pity.ShowPity(Model.Summon.IsIdle ? pity : PitySystemState.INACTIVE, service.UnluckySummons, service.PityGuarantee);
        Follow();
    }

    void Follow()
    {
        var stage = Model.Summon.Stage;
        if (stage == _shown) return;
        _shown = stage;
        if (stage == OpenScrollStage.NONE) _stage.Rest("scroll_periodic");
        else if (stage == OpenScrollStage.SENDING_REQUEST) _stage.Await();
        else if (stage == OpenScrollStage.RESPONSE_READY) Play(Model.Summon.Heroes[0], CancelOnUnbind()).Forget();
        if (stage == OpenScrollStage.RESULTS) return;
        _scrollUi.Interactable = stage == OpenScrollStage.NONE;
        _scrollUi.FadeTo(stage == OpenScrollStage.NONE ? 1 : 0, .3f);
    }

    async Task Play(CreatureConfig hero, CancellationToken cancel)
    {
        var model = Model;
        model.ReportHero(hero);
        await _stage.Open("scroll_periodic", [hero], canSkip: hero.Rarity <= CreatureRarity.RARE, cancel);
        model.Summon.Finish();
    }
}
