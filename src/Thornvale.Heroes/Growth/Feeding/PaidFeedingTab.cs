namespace Thornvale.Heroes.Growth.Feeding;

/// <summary>
/// A feeding page that costs coins. After each choice the server tells what would come of it; only its answer to the newest choice counts, and nothing can
/// be confirmed before.
/// </summary>
public abstract class PaidFeedingTab(FeedingServices services, string confirmLabel)
    : FeedingTab(services, new() { Label = confirmLabel, Appearance = ButtonConfig.AppearanceType.PURCHASE, Enabled = false, DoubleLine = true })
{
    /// <summary>Counts the choices.</summary>
    int _choice;

    public override Currency[] Currencies => [CurrencyType.COIN];

    /// <summary>The hero as he would be.</summary>
    public Creature? Predicted { get; private set; }
    public int Cost { get; private set; }

    protected override void Clear()
    {
        base.Clear();
        _choice++;
        (Predicted, Cost, IsAsking) = (null, 0, false);
    }

    /// <summary>Anybody can serve here: so nobody goes by mistake who is hard to replace.</summary>
    protected override string? WhyMissed(Creature hero) => base.WhyMissed(hero) ??
        (hero.Rarity >= CreatureRarity.RARE ? "rare_warning"
        : Services.Heroes.GetCreatures().Any(other => other.Id != hero.Id
            && other.CreatureConfigId == hero.CreatureConfigId && !PickedHeroes.Contains(other.Id)) ? null : "last_warning");

    protected override void RefreshButton() => (ConfirmButton.Price, ConfirmButton.Currency, ConfirmButton.Enabled) = (Cost, Cost > 0 ? "coin" : "", Cost > 0);

    protected override async Task PicksChanged()
    {
        var choice = ++_choice;
        (Predicted, Cost, IsAsking) = (null, 0, Picked.Count > 0);
        Refresh();
        if (!IsAsking) return;
        var answer = await Ask(predictOnly: true);
        if (choice != _choice) return;
        IsAsking = false;
        if (answer.Success) (Cost, Predicted) = answer.Data;
        else Services.Warn(answer.Error.Message);
        Refresh();
    }

    /// <summary>Has the server do it, or only tell what would come of it and what it costs.</summary>
    protected abstract Task<Result<(int Cost, Creature? Hero)>> Ask(bool predictOnly);

    /// <summary>Shows what has changed.</summary>
    protected abstract Task Celebrate(Creature before, Creature after);

    protected override async Task<Result> GiveUp()
    {
        if (Cost == 0 || Hero is not { } hero) return Result.Ok;
        Price price = new(Cost, "coin");
        if (!await Services.Resources.Covers(price, $"{Mode}")) return Result.Ok;
        ReportHeroes();
        var before = hero.Clone(); // the answer changes the hero's own record
        var answer = await Services.Processing.During(() => Ask(predictOnly: false)); // they go whatever he does now, so he can take nobody back
        if (!answer.Success) return new(answer.Error);
        if (!Services.HeroesScene.IsAt(Mode, hero.Id)) return Result.Ok; // nothing comes over another page
        Clear();
        Refresh();
        if (Hero is { } after) await Celebrate(before, after);
        return Result.Ok;
    }
}
