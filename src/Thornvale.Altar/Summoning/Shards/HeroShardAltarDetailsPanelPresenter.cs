using Thornvale.Altar.Summoning.Opening;
using Thornvale.Client.Services.Refresh;

namespace Thornvale.Altar.Summoning.Shards;

/// <summary>The hero stands there without colour, until he comes himself.</summary>
public sealed class HeroShardAltarDetailsPanelPresenter : PanelBase<HeroShardAltarDetailsPanel>
{
    /// <summary>Whoever was put together comes with as much noise as out of the best scroll.</summary>
    const string LoudestScroll = "scroll_platinum";

    [SceneField] SummonStage _stage = null!;
    [SceneField] CanvasGroup _pieces = null!;
    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] TitleRibbon _name = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] HeroKind _kind = null!;
    [SceneField] ChangePreviewBarPresenter _progress = null!;
    [SceneField] LocalizableText _timer = null!;
    [SceneField] Button _hero = null!;
    [SceneField] WebContentPresenter _help = null!;
    [Inject] AssetBundleMap _bundles = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] RefreshTimer _refreshTimer = null!;

    public override void Initialize() => RegisterPresenter(model => model.Help, _help);

    protected override void BindModel()
    {
        var hero = Model.Hero;
        _name.TitleIds = LocalizationHelper.CreatureName(hero.CreatureConfigId);
        (_stars.Count, _stars.Of) = (hero.BaseAscension, hero.BaseAscension);
        _kind.Setup(hero.CreatureConfigId, hero.Rarity, hero.Class);
        _progress.Reset(0);
        DisposeOnUnbind(_hero.Subscribe(Model.ShowHero));
        _stage.HeroClicked = _ => Model.ShowHero();
        _timer.Object.SetActive(Model.EndTimestamp > 0);
        if (Model.EndTimestamp > 0)
            DisposeOnUnbind(_refreshTimer.AddListener(new()
            {
                Name = nameof(HeroShardAltarDetailsPanel), Condition = now => Model.EndTimestamp < now, RemoveOnRefresh = true,
                OnTick = now => _timer.SetParameters([_texts.FormatAsTimer(Math.Max(0, Model.EndTimestamp - now), 3)]),
            }, updateOnAdd: true));
        Model.Summon.Changed += Follow;
        Follow(Model, Refresh);
        Follow();
        if (Model.Summon.Stage == OpenScrollStage.RESULTS) _stage.Return([hero], CancelOnUnbind()).Forget();
        ShowFigure(hero.AppearanceId, CancelOnUnbind()).Forget();
    }

    protected override void UnbindModel()
    {
        Model.Summon.Changed -= Follow;
        _stage.Clear();
        _figure.CleanUp();
    }

    async Task ShowFigure(string appearanceId, CancellationToken cancel)
    {
        if (_bundles.GetBundlePrefab(appearanceId) is not { } bundle) return;
        _figure.Setup(bundle, appearanceId);
        await Game.Loop.Until(() => _figure.Figure != null, cancel);
        _figure.Figure!.Material["_Saturation"] = 0;
    }

    void Refresh()
    {
        _progress.Value = (float)Model.Amount / Math.Max(1, Model.RequiredAmount);
        _progress.Label = _texts.FormatAsScope(Model.Amount, Model.RequiredAmount);
    }

    void Follow()
    {
        var stage = Model.Summon.Stage;
        var isMissing = stage is OpenScrollStage.NONE or OpenScrollStage.SENDING_REQUEST;
        if (isMissing) _stage.Clear();
        if (stage == OpenScrollStage.SENDING_REQUEST) _stage.Await();
        _pieces.Interactable = _pieces.BlocksRaycasts = stage == OpenScrollStage.NONE;
        _pieces.FadeTo(isMissing ? 1 : 0, .3f);
        if (stage == OpenScrollStage.RESPONSE_READY) Welcome(CancelOnUnbind()).Forget();
    }

    async Task Welcome(CancellationToken cancel)
    {
        Model.ReportHero();
        await _stage.Welcome(LoudestScroll, Model.Hero, cancel);
        Model.Summon.Finish();
    }
}
