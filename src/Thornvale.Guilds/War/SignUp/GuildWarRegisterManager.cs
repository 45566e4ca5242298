using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>Signs the guild up for the next war, and out again.</summary>
public sealed class GuildWarRegisterManager(GuildWarService war, WindowStack windowStack, ToastManager2 toasts, LocalizationManager texts, IServerClock clock,
    AnalyticsManager analytics)
{
    long SecondsLeft => war.CurrentPhaseEndTimestamp - clock.CurrentServerTime;

    public async Task<Result> Register(CancellationToken cancel = default)
    {
        if (war.CurrentPhase != WarPhase.PRE_SIGN_UP) return Tell("guild_war.invalid_phase.toast");
        analytics.Send(analytics.GuildWarEvents.JoinWar(war.CanSignUpForWar() ? "Success" : "Fail", war.GetMembers(), SecondsLeft));
        if (!war.CanSignUpForWar()) return Tell("guild_war.members.cant_sign_up.toast");
        var result = await war.RegisterToWar(cancel);
        if (!result.Success) return result;
        // A war without defenders is soon over.
        var words = war.GetSetTeamsCount() > 0 ? "guild_war.members.signed_up.toast" : "guild_war.members.signed_up_without_squads.toast";
        return Tell(words, texts.FormatAsTimer(SecondsLeft, 2));
    }

    public async Task<Result> Unregister(CancellationToken cancel = default)
    {
        if (war.CurrentPhase != WarPhase.POST_SIGN_UP) return Tell("guild_war.invalid_phase.toast");
        var question = new GuildWarTimerConfirmWindow(windowStack)
        {
            Title = "guild_war.members.sign_out_window.header.title", Message = "guild_war.members.sign_out_window.description",
            TimerMessage = "guild_war.members.sign_out_window.timer", Timestamp = war.CurrentPhaseEndTimestamp,
            Option1 = ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"),
            Option2 = ButtonConfigHelper.Default("guild_war.members.sign_out_window.button"),
        };
        if (await windowStack.Ask(question, cancel) != ConfirmWindow2.ActionType.OPTION_2) return Result.Ok;
        analytics.Send(analytics.GuildWarEvents.LeaveWar(war.GetMembers(), SecondsLeft));
        var result = await war.UnregisterFromWar(cancel);
        return result.Success ? Tell("guild_war.members.signed_out.toast") : result;
    }

    Result Tell(string toast, params string[] parameters)
    {
        toasts.Show(new Toast { Description = toast, DescriptionParameters = parameters });
        return Result.Ok;
    }
}
