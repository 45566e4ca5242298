using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

/// <summary>A chest opens before the player's eyes. Whatever is in it is theirs already when the lid moves.</summary>
public sealed class ClaimChestRewardWindow(WindowStack windowStack) : IQuestion<bool>
{
    /// <summary>A key; <see cref="Note"/> is in the player's language already.</summary>
    public required string Title { get; init; }
    public string Note { get; init; } = "";
    /// <summary>Which chest: wooden, silver, golden, ruby, emerald, sapphire or amethyst.</summary>
    public string Chest { get; init; } = "golden";
    /// <summary>With which it opens.</summary>
    public ChestSound Sound { get; init; } = ChestSound.Guild;
    /// <summary>Claims what is in it, and opens only then.</summary>
    public required Func<Task<Result<List<RewardItem>>>> GetPrizes { get; init; }
    /// <summary>The chest stays closed until the player opens it.</summary>
    public bool HasClaimButton { get; init; }
    /// <summary>For the statistics of the game: where the prizes come from, out of which chest, and on which screen their windows open.</summary>
    public string Source { get; init; } = "";
    public string ChestName { get; init; } = "";
    public string Location { get; init; } = CreatureWindowLocation.UNDEFINED;

    /// <summary>For prizes that the player has received before the window opens.</summary>
    public static Func<Task<Result<List<RewardItem>>>> Given(IEnumerable<RewardItem> prizes) => () => Task.FromResult(new Result<List<RewardItem>>([.. prizes]));

    public Task CloseAction() => windowStack.Close(this);
}
