using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using static Thornvale.Core.Net.Routes.CrmCodeRedeemedMessage;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Has the server look at a code, and tells the player what it was good for.</summary>
public sealed class RedeemCodeHelper(CrmService crm, WindowStack windows, ToastMessageCreator toasts, ApplicationNavigation navigation, LocalizationManager texts)
{
    const string Background = "code_redeemed_window_background";

    /// <returns>The status of the code, when the player has closed the window. Nothing but a lost connection is a failure.</returns>
    public async Task<Result<string>> TryToClaim(string code)
    {
        if (string.IsNullOrWhiteSpace(code)) return new(Response.INVALID_CODE);
        var claimed = await crm.ClaimRedeemCode(code.Trim());
        if (!claimed.Success) return new(claimed.Error);
        var answer = claimed.Data!;
        switch (answer.ClaimStatus)
        {
            case Response.CLAIMED:
                await windows.Ask(Describe(answer));
                break;
            case Response.CLAIMED_CALENDAR:
                if (await windows.Ask(Describe(answer)) && answer.RedirectLink.Length > 0) navigation.OpenDeepLink(answer.RedirectLink);
                break;
            default:
                var (problem, words) = answer.ClaimStatus switch
                {
                    Response.USED_CODE => ("code_used", "label"),
                    Response.EXPIRED_CODE => ("expired_code", "description"),
                    _ => ("invalid_code", "label"),
                };
                await windows.Ask(new InformationWindow(windows)
                {
                    Type = InformationWindow.WindowType.FAILURE,
                    TitleIds = $"inbox_screen.{problem}_window.header", DescriptionIds = $"inbox_screen.{problem}_window.{words}",
                });
                break;
        }
        return new(answer.ClaimStatus);
    }

    /// <summary>The server may have words of its own.</summary>
    DetailedMessage Describe(Response answer)
    {
        return new(windows, toasts)
        {
            Title = Words(answer.WindowTitle, "inbox_screen.code_activated_window.header"),
            Message = Words(answer.Description, "inbox_screen.code_activated_window.label"),
            RewardTitle = Words(answer.RewardsTitle, "inbox_screen.code_activated_window.rewards_to_claim"),
            Rewards = answer.Rewards, Banner = answer.Assets.GetValueOrDefault(Background, ""),
            Texts = answer.ButtonLabel.Length == 0 ? new()
                : new Dictionary<string, string> { ["button_ok"] = Words(answer.ButtonLabel), ["button_claim"] = Words(answer.ButtonLabel) },
        };

        string Words(string own, string usual = "") => texts.GetTextOrWords(own.Length > 0 ? own : usual);
    }
}
