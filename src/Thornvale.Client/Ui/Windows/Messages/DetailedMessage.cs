using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>News, a letter or a present, shown in full. Closing it claims what comes with it. Its words are in the player's language, or the keys of them.</summary>
public sealed class DetailedMessage(WindowStack windowStack, ToastMessageCreator toasts) : IQuestion<bool>
{
    /// <summary>The number of the letter or promotion, for the statistics; 0 when it comes from the game itself.</summary>
    public int Id { get; init; }
    public required string Title { get; init; }
    public required string Message { get; init; }
    /// <summary>When it was written; 0 for no date.</summary>
    public long CreatedTimestamp { get; init; }
    /// <summary>A picture of the game, or else the address of one.</summary>
    public string Graphic { get; init; } = "";
    public string Banner { get; init; } = "";
    public string RewardTitle { get; init; } = "";
    /// <summary>Words that its writer wants on the button: "button_ok" or "button_claim".</summary>
    public IReadOnlyDictionary<string, string> Texts { get; init; } = new Dictionary<string, string>();
    public IReadOnlyList<RewardItem> Rewards { get; init; } = [];
    /// <summary>The rewards have been claimed before.</summary>
    public bool ViewOnly { get; init; }
    /// <summary>Has the server give the rewards, where that has not happened yet.</summary>
    public Func<Task<Result>>? Claim { get; init; }
    /// <summary>Leads to a present for whoever wrote it.</summary>
    public Action? SendGift { get; init; }

    public bool HasRewardsToClaim => !ViewOnly && Rewards.Count > 0;

    /// <summary>Who asked learns whether the player pressed the button, and not the cross.</summary>
    public async Task Close(bool confirmed, bool hasClaimed)
    {
        if (hasClaimed) toasts.CreateRewardAddToast(Rewards);
        if (windowStack.TopModel == this) await windowStack.Answer(this, confirmed);
        else await windowStack.Close(this);
    }
}
