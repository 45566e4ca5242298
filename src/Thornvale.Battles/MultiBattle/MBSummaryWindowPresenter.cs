using Thornvale.Battles.Summary;

namespace Thornvale.Battles.MultiBattle;

public sealed class MBSummaryWindowPresenter : WindowPresenter<MBSummaryWindow>
{
    const int PrizesInRow = 6, PrizeWidth = 132;

    [SceneField] LocalizableText _battles = null!, _experience = null!, _lost = null!;
    [SceneField] Text _coins = null!, _energy = null!, _gems = null!;
    [SceneField] ScrollView _scroll = null!;
    [SceneField] SceneObject _prizes = null!, _heroes = null!, _nothing = null!;
    [SceneField] Template _prize = null!, _hero = null!;
    [SceneField] ActionButton _stats = null!, _confirm = null!;
    [Inject] LocalizationManager _texts = null!;

    public override bool CanDefaultClose => false;

    protected override void Close() => Model.CloseAction();

    protected override void BindModel()
    {
        base.BindModel();
        var run = Model.Run;
        var ending = run.EndedByDefeat ? "ended_by_defeat" : run.EndedWithoutEnergy ? "ended_without_energy" : "battles";
        _battles.SetIdsWithParams($"multibattle_summary_window.{ending}",
            [_texts.FormatAsRawNumber(run.BattlesFinished), _texts.FormatAsRawNumber(run.MaxBattles)]);
        _coins.Value = _texts.FormatAsNumber(run.PrizesSummary.FirstOrDefault(prize => prize.Name == "coin")?.Amount ?? 0, withSign: true);
        _energy.Value = _texts.FormatAsRawNumber(-run.UsedEnergy);
        _gems.Value = _texts.FormatAsRawNumber(-run.UsedGems);
        _experience.SetParameters([_texts.FormatAsNumber(run.HeroChangesSummary.Values.Sum())]);
        _lost.Object.SetActive(run.LostGear > 0);
        _lost.SetParameters([_texts.FormatAsNumber(run.LostGear)]);
        ShowPrizes();
        ShowHeroes();
        _scroll.NormalizedPosition = new(0, 1);
        _stats.Object.SetActive(Model.OfferStatistics);
        Model.OnGearSold += ShowPrizes;
        DisposeOnUnbind(_stats.Subscribe(Model.OpenStatsAction));
        DisposeOnUnbind(_confirm.Subscribe(Model.CloseAction));
    }

    protected override void UnbindModel() => Model.OnGearSold -= ShowPrizes;

    void ShowPrizes()
    {
        foreach (var old in _prizes.Children.ToArray()) old.Destroy();
        foreach (var prize in Model.Run.PrizesSummary) _prize.Instantiate<PrizeItem>(_prizes).SetPrize(prize, item => Model.OpenPrize(item).Forget());
        _prizes.Get<LayoutElement>()!.PreferredWidth = 20 + PrizeWidth * Math.Min(PrizesInRow, Model.Run.PrizesSummary.Count); // few stand in the middle
        _nothing.SetActive(Model.Run.PrizesSummary.Count == 0);
    }

    void ShowHeroes()
    {
        foreach (var old in _heroes.Children.ToArray()) old.Destroy();
        foreach (var (hero, experience) in Model.Heroes)
        {
            var slot = _hero.Instantiate<HeroSlotAfterBattle>(_heroes);
            slot.Setup(hero, new() { HeroId = hero.Id, LevelBefore = hero.Level, ExperienceGained = experience });
            slot.Clicked = () => Model.OpenHeroDetails(hero).Forget();
            slot.Show(skip: true);
        }
    }
}
