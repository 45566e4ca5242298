using Thornvale.Battles.MultiBattle;
using Thornvale.Battles.Window;
using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.State;

namespace Thornvale.Battles.Summary;

/// <summary>The curtain call: the heroes on the stage, their stars above them, what they have won below.</summary>
public sealed class BattleSummaryPanelPresenter : PanelBase<BattleSummaryPanel>
{
    const float StarDelay = .25f;
    const string Bow = "skill";

    [SceneField] BattleBackground _place = null!;
    [SceneField] SceneObject _rays = null!, _times = null!;
    [SceneField] ParticleEmitter _confetti = null!;
    [SceneField] List<Figure> _figures = null!;
    [SceneField] List<RectTransform> _stars = null!;
    [SceneField] List<Image> _starImages = null!;
    [SceneField] TitleRibbon _title = null!;
    [SceneField] TimeRecordPresenter _time = null!, _best = null!;
    [SceneField] LocalizableText _turns = null!, _note = null!;
    [SceneField] SignButton _rules = null!;
    [SceneField] PrizeList _prizes = null!;
    [SceneField] SceneObject _heroes = null!;
    [SceneField] Template _hero = null!;
    [SceneField] ActionButton _editTeam = null!, _stats = null!, _retry = null!, _proceed = null!;
    [SceneField] MBBattleSummaryOverlayPresenter _nextBattle = null!;
    [SceneField] Sprite _filledStar = null!, _emptyStar = null!;
    [Inject] IAssets _assets = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] SoundsManager _sounds = null!;
    readonly List<HeroSlotAfterBattle> _slots = [];

    public override void Initialize() => RegisterPresenter(model => model.NextBattle, _nextBattle);

    protected override void BindModel()
    {
        var results = Model.Results;
        _place.Setup(Model.Run.Config.BattlefieldName);
        _title.TitleIds = Model.IsWon ? "summary.victory" : "summary.defeat";
        _rays.SetActive(Model.IsWon);
        var isSeen = Model.IsWon && !results.IsQuick;
        _times.SetActive(isSeen);
        _note.IDS = !Model.IsWon ? "summary.defeat_note" : results.IsQuick ? "summary.quick_note" : "";
        _time.Setup(results.ElapsedTime);
        _best.Setup(results.ElapsedTime, results.SavedTime);
        _turns.SetParameters([_texts.FormatAsRawNumber(results.TurnCount)]);
        foreach (var (i, star) in _starImages.Index())
        {
            star.Sprite = i < results.Stars ? _filledStar : _emptyStar;
            _stars[i].Object.SetActive(isSeen);
        }
        ShowTeam();
        ShowPrizes();
        Model.OnGearSold += ShowPrizes;
        DisposeOnUnbind(_rules.Subscribe(Model.ShowRules));
        DisposeOnUnbind(_stats.Subscribe(Model.ShowStats));
        DisposeOnUnbind(_editTeam.Subscribe(Model.EditTeam));
        DisposeOnUnbind(_retry.Subscribe(Model.Retry));
        DisposeOnUnbind(_proceed.Subscribe(Model.Continue));
        _retry.SetIconWithLeftValue(Model.Run.Cost);
        _retry.Interactable = Model.CanRetry;
    }

    protected override void UnbindModel() => Model.OnGearSold -= ShowPrizes;

    void ShowPrizes() => _prizes.SetPrizeList(Model.Results.Prizes, prize => Model.OpenPrize(prize).Forget());

    void ShowTeam()
    {
        foreach (var slot in _slots) slot.Object.Destroy();
        _slots.Clear();
        foreach (var change in Model.Results.HeroChanges)
        {
            if (Model.Find(change.HeroId) is not { } hero) continue;
            var slot = _hero.Instantiate<HeroSlotAfterBattle>(_heroes);
            slot.Setup(hero, change);
            slot.Clicked = () => Model.ShowHero(hero).Forget();
            _slots.Add(slot);
        }
        var team = Model.Results.HeroChanges.Select(change => Model.Find(change.HeroId)).OfType<Creature>().ToArray();
        foreach (var (i, figure) in _figures.Index())
        {
            var name = team.ElementAtOrDefault(i)?.AppearanceId;
            figure.Data = name != null && _assets.Has(typeof(FigureData), name) ? _assets.Get<FigureData>(name) : null;
        }
    }

    public override async Task Show(IPresenter? previous, CancellationToken cancel)
    {
        foreach (var slot in _slots) slot.Show(skip: !Model.PlayAnimation);
        if (Model.PlayAnimation) Celebrate();
        await base.Show(previous, cancel);
    }

    void Celebrate()
    {
        _sounds.PlayGameplaySound(Model.IsWon ? GameplaySound.VictoryRewards : GameplaySound.DefeatRewards);
        _prizes.Reveal();
        if (!Model.IsWon) return;
        _confetti.Play();
        _best.PlayParticle();
        foreach (var (i, star) in _stars.Index())
        {
            var y = star.AnchoredPosition.Y;
            star.MoveYTo(y, .6f).From(y + 500).Delay(i * StarDelay).Ease(Eases.OutBounce);
        }
        foreach (var figure in _figures) figure.Play(Bow);
    }
}
