using Thornvale.Client.Ui.Teams;
using Thornvale.Core.Rules.Guilds;

namespace Thornvale.Battles.Modes.Titan;

/// <summary>What it costs to have the best fight counted again.</summary>
/// <param name="repeat">Does it, and leads the player on.</param>
public sealed class TitanRepeatWindow(WindowStack windowStack, PriceQuestion question, BattleInput input, GuildTitanDuplicationDetails offer,
    Func<Task<Result>> repeat) : IQuestion<bool>
{
    /// <param name="Label">The key of what is paid for.</param>
    /// <param name="Explain">For what does not speak for itself.</param>
    public sealed record Line(string Label, DuplicateTitanCost Cost, bool IsFree = false, Func<Task>? Explain = null);

    public GuildTitanDuplicationDetails Offer => offer;
    public Price Price => new(offer.Price, offer.TotalDuplicateCost.ItemName);

    public IEnumerable<Line> Lines
    {
        get
        {
            yield return new("teamselection.duplicate_outcome_window.label_use_cost", offer.BaseDuplicateCost, offer.IsFree);
            yield return new(LocalizationHelper.GameItemName(offer.KeyCost.ItemName), offer.KeyCost);
            foreach (var cost in offer.BoostersCosts.Prepend(offer.RegenerationCost).Where(cost => cost.Needed > 0))
                yield return new(LocalizationHelper.GameItemName(cost.ItemName), cost);
            if (offer.MissingItems.Count > 0)
                yield return new("teamselection.duplicate_outcome_window.label_missing_resources", offer.NoItemsFeeCost, IsFree: offer.NoItemsFeeCost.Needed == 0, ExplainFee);
        }
    }

    Task ExplainFee() => windowStack.Push(new ConfirmWindow2(windowStack)
    {
        Title = "teamselection.missing_resources_information_window.title",
        Message = offer.NoItemsFeeCost.Needed > 0
            ? "teamselection.missing_resources_information_window.description" : "teamselection.missing_resources_information_window.free",
        MessageParameters = [$"{offer.NoItemsFeeCost.Needed}"], Option1 = ButtonConfigHelper.Ok("window.button.ok"),
    });

    /// <summary>Keys can't be bought, so they are counted first.</summary>
    public Task<Result> Repeat()
    {
        if (offer.KeyCost.Fulfilled)
            return offer.Price == 0
                ? repeat()
                : question.Buy(Price, "teamselection.duplicate_confirm.title", "teamselection.duplicate_confirm.text", "teamselection.button_duplicate", "TITAN_REPEAT", repeat);
        input.Warn("guild.windows.missing_keys_label");
        return Task.FromResult(Result.Ok);
    }

    public void Close() => windowStack.Pop().Forget();
}
