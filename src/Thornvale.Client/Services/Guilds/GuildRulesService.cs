using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Client.Services.Guilds;

/// <summary>The rules that a guild has given itself: everybody reads them, some ranks write them.</summary>
public sealed class GuildRulesService(GuildDetails guild, GuildsService guilds, WindowStack windowStack, ToastManager2 toasts, LocalizationManager texts,
    AnalyticsManager analytics)
{
    const int MaxLength = 500;

    public bool Exist => guild.Rules.Text.Length > 0;
    public bool CanEdit => guilds.IsActionPossible(GuildAction.EDIT_RULES);

    /// <summary>They were changed since the player has read them, or wait for him to write them.</summary>
    public bool HasNews => guilds.GetCurrentMemberDetails() is { } player && (Exist ? player.LastRulesReadTimestamp < guild.Rules.LastEditTimestamp : CanEdit);

    /// <summary>Nothing happens in a guild without rules.</summary>
    public async Task Show()
    {
        if (!Exist) return;
        Report(GuildRulesAction.View);
        if (HasNews) guilds.ViewGuildRules().Forget();
        var answer = await windowStack.Ask(new ConfirmWindow2(windowStack)
        {
            Title = "guild.terms.header", Message = guild.Rules.LastEditTimestamp > 0 ? "guild.terms.text" : "guild.terms.old_text",
            MessageParameters = [Text.Escape(guild.Rules.Text), texts.FormatAsPrettyDate(guild.Rules.LastEditTimestamp)],
            Option1 = CanEdit ? ButtonConfigHelper.Quit("guild.terms.delete_button") : null,
            Option2 = ButtonConfigHelper.Default(CanEdit ? "guild.terms.edit_button" : "guild.button.ok"),
        });
        if (!CanEdit) return;
        if (answer == ConfirmWindow2.ActionType.OPTION_1) await Delete();
        else if (answer == ConfirmWindow2.ActionType.OPTION_2) await Edit();
    }

    public async Task Edit()
    {
        Report(Exist ? GuildRulesAction.Edit : GuildRulesAction.Add);
        var window = new InputFieldWindow(windowStack, toasts, texts.GetTextOrWords(guild.Rules.Text))
        {
            HeaderIds = "guild.terms.header", DescriptionIds = "guild.terms.note", MaxCharactersLimit = MaxLength, MinCharactersLimit = 1, Save = Save,
        };
        await window.Ask();
    }

    async Task<Result> Save(string rules)
    {
        if (rules == texts.GetTextOrWords(guild.Rules.Text)) return Result.Ok;
        var saved = await guilds.EditGuildRules(rules);
        if (saved.Success) toasts.Show(new Toast { Description = "guild.add_terms.toast" });
        return saved;
    }

    async Task Delete()
    {
        Report(GuildRulesAction.Delete);
        var question = ConfirmWindow2.Create(windowStack, "guild.terms.header", "guild.terms.confirm_deletion",
            ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), ButtonConfigHelper.Quit("guild.terms.delete_button"));
        if (await windowStack.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return;
        var deleted = await guilds.EditGuildRules("");
        if (deleted.Success) toasts.Show(new Toast { Description = "guild.delete_terms.toast" });
        else await WindowsHelper.PushErrorWindow(windowStack, deleted.Error);
    }

    void Report(GuildRulesAction action) => analytics.Send(analytics.GamePreparationEvents.GuildRulesEvent(action));
}
