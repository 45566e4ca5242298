using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.State;

namespace Thornvale.Maps.Messages;

/// <summary>A letter: words, perhaps with a picture and with what it brings.</summary>
public sealed class MessageWindow(WindowStack windowStack, ItemTooltipHelper itemTooltips)
{
    /// <summary>Words, or the keys of texts.</summary>
    public string Title { get; init; } = "";
    public string Message { get; init; } = "";

    /// <summary>Where the picture is; empty for none.</summary>
    public string BannerUrl { get; init; } = "";
    public IReadOnlyList<RewardItem> Rewards { get; init; } = [];

    public void Close() => windowStack.PopWithResult(this, true).Forget();
    public void ShowTooltip(RewardItem reward) => itemTooltips.OpenItemWindowAsync(reward, CreatureWindowLocation.INBOX).Forget();
}
