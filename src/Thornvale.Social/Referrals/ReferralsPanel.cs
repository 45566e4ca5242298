using System.Text.RegularExpressions;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Arena;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Referrals;
using Thornvale.Client.Services.Sharing;
using Thornvale.Core.Net.Messages;

namespace Thornvale.Social.Referrals;

/// <summary>The player's code, the friends who came with it, and what all of them get.</summary>
public sealed partial class ReferralsPanel(ReferralService service, OwnProfile player, IShareService share, WindowStack windowStack, ToastManager2 toasts,
    ToastMessageCreator prizes, ItemTooltipHelper items, AnalyticsManager analytics, SignalBus signals, UserDetailsService users, YadService yad, WebContent help,
    CreatureWindowManager creatureWindows)
    : SelectableModelBase, IChanges
{
    const int _REFERRAL_CODE_LENGTH = 8;
    /// <summary>In the order of the answers to a code.</summary>
    static readonly (string Reported, string Message)[] Refusals =
    [
        ("success", ""),
        ("wrong_code", "referrals.invalid_code_format_window.message"),
        ("wrong_code", "referrals.invalid_code_window.message_your_code"),
        ("no_user_found", "referrals.invalid_code_window.message_no_user"),
        ("slots_occupied", "referrals.invalid_code_window.message"),
        ("already_added", "referrals.invalid_code_window.message_user_in_referrals"),
        ("user_entered_your_code", "referrals.invalid_code_window.message_user_entered_your_code"),
    ];

    public event Action? OnChange;

    public WebContent WebContent { get; } = help.SetTargetContent(WebViewHelpContent.REFERRALS);
    public string Code { get; private set; } = "";
    public bool CanEnterCode => service.CanEnterCode;
    public bool HasReferrer => service.HasReferrer;
    public IReadOnlyList<ReferralSlot> Friends => service.Referrals.ReferralSlots;
    /// <summary>For one more friend. Without it the code is of no use.</summary>
    public bool HasPlace => Friends.Any(friend => friend.IsEmpty);
    public ProfileInfo Me => player.Get();
    public ReferralReward Extra => Describe(RewardCategory.EXTRA, service.Config.ExtraReward, -1);

    public override void Selected()
    {
        service.SetReferralsAsVisitedInCurrentSession();
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));
        FindCode().Forget();
    }

    /// <summary>A friend who has gone the whole way stays.</summary>
    public bool CanRemove(ReferralSlot friend) => !friend.IsEmpty && !service.Config.IsSettled(friend);

    /// <param name="slot">Of a friend; -1 for the player's own way.</param>
    public IReadOnlyList<ReferralReward> RewardsOf(int slot)
    {
        var category = slot < 0 ? RewardCategory.INVITED : RewardCategory.INVITING;
        return (slot < 0 ? service.Config.InvitedRewards : service.Config.InvitingRewards).ConvertAll(reward => Describe(category, reward, slot));
    }

    public async Task<Result> ShareCode()
    {
        var code = await FindCode();
        if (!code.Success) return code;
        await share.ShareText("referrals.panel.send_code_button", "referrals.share_code.message", Code);
        toasts.Show(new Toast { Description = "referrals.panel.code_copied.toast" });
        yad.ReportAction("share_referral_code").Forget();
        analytics.Send(analytics.ReferralsEvents.ShareCode(Code));
        return Result.Ok;
    }

    /// <summary>By the button beside the code.</summary>
    public async Task<Result> SendCode()
    {
        var shared = await ShareCode();
        analytics.Send(analytics.ReferralsEvents.ReferralsButtonEvent("Send_code", ReferralsEvents.ReferralAction.Click));
        return shared;
    }

    /// <summary>The window stays open until the code is right, or the player gives up.</summary>
    public async Task EnterCode()
    {
        analytics.Send(analytics.ReferralsEvents.ReferralsButtonEvent("Insert_code", ReferralsEvents.ReferralAction.Click));
        var entered = await new InputFieldWindow(windowStack, toasts, "")
        {
            HeaderIds = "referrals.panel.enter_code_button", MinCharactersLimit = _REFERRAL_CODE_LENGTH, MaxCharactersLimit = _REFERRAL_CODE_LENGTH,
            CharacterValidation = System.Text.Rune.IsLetterOrDigit, Save = CheckCode,
        }.Ask();
        analytics.Send(analytics.ReferralsEvents.ReferralsButtonEvent("Insert_code", ReferralsEvents.ReferralAction.Insert, entered != null ? 0 : -1));
    }

    public Task Look(ReferralSlot friend) => windowStack.Push(new UserInfoWindow(windowStack, users, friend.ReferralId)
    {
        OpenHeroWindow = hero => creatureWindows.OpenChatHeroWindow(hero, CreatureWindowLocation.REFERRALS),
    });

    public async Task<Result> Remove(ReferralSlot friend)
    {
        var question = ConfirmWindow2.Create(windowStack, "referrals.remove_window.title", "referrals.remove_window.message",
            ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), ButtonConfigHelper.Default("referrals.remove_window.accept_button"));
        if (await windowStack.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return Result.Ok;
        analytics.Send(analytics.ReferralsEvents.DeleteReferral("delete", friend.ReferralId));
        var removed = await service.RemoveReferral(friend.ReferralId);
        if (removed.Success) toasts.Show(new Toast
        {
            Description = "referrals.panel.referral_removed.toast", DescriptionParameters = [Text.Escape(friend.ProfileInfo?.Username ?? "")],
        });
        return removed;
    }

    async Task<Result> CheckCode(string code)
    {
        code = code.Trim().ToUpperInvariant();
        var answer = CodeSigns().IsMatch(code) ? await service.CheckReferralCode(code) : new(1);
        if (!answer.Success) return answer;
        var (reported, message) = Refusals.ElementAtOrDefault(answer.Data) is { Reported: not null } known ? known : Refusals[1];
        analytics.Send(analytics.ReferralsEvents.AddReferralCode(reported, code));
        if (answer.Data == 0)
        {
            toasts.Show(new Toast { Description = "referrals.panel.code_activated.toast" });
            return Result.Ok;
        }
        await windowStack.Ask(ConfirmWindow2.Create(windowStack, "referrals.invalid_code_window.title", message, ButtonConfigHelper.Ok("window.button.ok")));
        return new("CODE_REFUSED", "", MessageResult.Cancelled); // the player knows why
    }

    async Task<Result> FindCode()
    {
        var code = await service.GetReferralCode();
        if (!code.Success) return code;
        Code = code.Data!;
        OnChange?.Invoke();
        return Result.Ok;
    }

    ReferralReward Describe(RewardCategory category, ReferralRewardData data, int slot)
    {
        var isClaimable = service.IsClaimable(category, data, slot);
        return new(category, data, isClaimable, service.IsClaimed(category, data, slot), isClaimable ? Claim : Explain);

        async Task<Result> Claim()
        {
            var claimed = await service.ClaimReferralReward(category, data.Id, slot);
            if (!claimed.Success) return claimed;
            var type = category == RewardCategory.INVITED ? ReferralsEvents.RewardType.RECEIVED_REFERRAL : ReferralsEvents.RewardType.SENT_REFERRALS;
            analytics.Send(analytics.ReferralsEvents.ReferralReward(type, data, category == RewardCategory.EXTRA, slot));
            prizes.CreateRewardAddToast([data.Reward]);
            return claimed;
        }

        async Task<Result> Explain()
        {
            await items.OpenItemWindowAsync(data.Reward, CreatureWindowLocation.REFERRALS);
            return Result.Ok;
        }
    }

    [GeneratedRegex("^[A-Z2-7]{8}$")]
    private static partial Regex CodeSigns();
}
