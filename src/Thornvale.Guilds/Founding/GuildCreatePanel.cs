using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;

namespace Thornvale.Guilds;

/// <summary>Founds a guild, or changes the player's own. The leader's title alone changes for free.</summary>
public sealed class GuildCreatePanel : SelectableModelBase, IGuildPanel, IChanges
{
    const int LongestName = 16, ShortestName = 3, LongestDescription = 180;

    readonly GuildsService _guilds;
    readonly GuildDetails _guild;
    readonly GuildTabs _tabs;
    readonly GuildNotices _notices;
    readonly GuildsConfig _config;
    readonly NameValidationService _names;
    readonly NotEnoughResources _notEnough;
    readonly WindowStack _windowStack;
    readonly ToastManager2 _toasts;
    readonly SignalBus _signals;
    readonly AnalyticsManager _analytics;
    readonly LocalizationManager _texts;
    readonly CustomButton _confirm;
    GuildDraft _before = new();

    public GuildCreatePanel(GuildsService guilds, GuildDetails guild, GuildTabs tabs, GuildNotices notices, GameConfig config, NameValidationService names,
        NotEnoughResources notEnough, WindowStack windowStack, ToastManager2 toasts, SignalBus signals, AnalyticsManager analytics, ApplicationNavigation navigation,
        LocalizationManager texts)
    {
        (_guilds, _guild, _tabs, _notices, _config, _names, _notEnough, _windowStack, _toasts, _signals, _analytics, _texts) =
            (guilds, guild, tabs, notices, config.GuildsConfig, names, notEnough, windowStack, toasts, signals, analytics, texts);
        _confirm = new(Confirm, new() { Appearance = ButtonConfig.AppearanceType.PURCHASE });
        BottomBar = new(ApplicationFeatures.GUILDS, navigation, analytics, _confirm);
    }

    public event Action? OnChange;

    public GuildDraft Draft { get; private set; } = new();
    public Gender AdminGender { get; private set; }
    public bool IsEditing { get; private set; }
    public CustomActionBottomBar BottomBar { get; }

    public bool Shows(GuildsScenePanelTab tab) => tab == GuildsScenePanelTab.CREATE;

    /// <summary>The player changes his guild, beginning with what it is like now.</summary>
    public void Edit()
    {
        _before = new();
        _tabs.Switch(GuildsScenePanelTab.CREATE);
    }

    /// <summary>A draft stays while the player gets coins for it, but nobody goes on with a guild that he has left, or that others have changed.</summary>
    public override void Selected()
    {
        var (wasEditing, guild) = (IsEditing, GuildDraft.Of(_guild, _texts));
        IsEditing = _guilds.IsInGuild;
        if (IsEditing && !(wasEditing && guild == _before))
            (_before, Draft, AdminGender) = (guild, guild, _guilds.GetMemberDetails(_guild.AdminUserId)?.RankGender ?? default);
        else if (!IsEditing && wasEditing) Draft = new();
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(LeaveWithTheGuild));
        Refresh();
    }

    void LeaveWithTheGuild()
    {
        if (IsEditing && !_guilds.IsInGuild) _tabs.Switch(GuildsScenePanelTab.LIST);
    }

    public void Change(Func<GuildDraft, GuildDraft> change)
    {
        Draft = change(Draft);
        Refresh();
    }

    public void SwitchAdminGender(Gender gender)
    {
        AdminGender = gender;
        Refresh();
    }

    public async Task OpenGuildNameInput()
    {
        var window = new InputFieldWindow(_windowStack, _toasts, Draft.Name)
        {
            HeaderIds = "enter.guildname.header", DescriptionIds = "enter.guildname.label", DescriptionIdsParams = [$"{ShortestName}"],
            MaxCharactersLimit = LongestName, MinCharactersLimit = ShortestName,
            Check = name => IsEditing && name == _before.Name ? Task.FromResult(new Result<bool>(true)) : _names.GuildValidateName(name),
        };
        if (await window.Ask() is { } name) Change(draft => draft with { Name = name });
    }

    public async Task OpenGuildDescriptionInput()
    {
        var window = new InputFieldWindow(_windowStack, _toasts, Draft.Description)
        {
            HeaderIds = "enter.guilddescription.header", MaxCharactersLimit = LongestDescription,
        };
        if (await window.Ask() is { } description) Change(draft => draft with { Description = description });
    }

    GuildCost? Cost => IsEditing ? Draft == _before ? null : _config.GuildUpdateCost.FirstOrDefault() : _config.GuildCreationCost.FirstOrDefault();

    void Refresh()
    {
        _confirm.Config.Label = IsEditing ? "guild.buttons.update_guild" : "guild.buttons.create_guild";
        (_confirm.Config.Price, _confirm.Config.Currency) = (Cost?.Amount ?? 0, Cost?.Name ?? "");
        BottomBar.NotifyChanges();
        OnChange?.Invoke();
    }

    async Task<Result> Confirm()
    {
        if (Draft.Name.Length == 0)
        {
            await _windowStack.Ask(new InformationWindow(_windowStack)
            {
                Type = InformationWindow.WindowType.FAILURE, TitleIds = "guild.create_guild.title", DescriptionIds = "guild.create_guild.name_not_set",
                ConfirmIds = "guild.button.ok",
            });
            return Result.Ok;
        }
        var action = IsEditing ? "update" : "create";
        var question = ConfirmWindow2.Create(_windowStack, $"guild.{action}_guild.title", $"guild.{action}_guild.description",
            ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), ButtonConfigHelper.Ok("window.button.ok"));
        if (await _windowStack.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return Result.Ok;
        if (Cost is { } cost && !await _notEnough.Covers(new(cost.Amount, cost.Name), IsEditing ? "GUILD_UPDATE" : "GUILD_CREATE")) return Result.Ok;
        return IsEditing ? await Update() : await Found();
    }

    async Task<Result> Found()
    {
        var draft = Draft;
        var founded = await _guilds.CreateGuild(new()
        {
            CountryCode = draft.CountryCode, Name = draft.Name, Description = draft.Description, Banner = draft.Banner, Type = draft.Type, AdminGender = AdminGender,
        });
        if (!founded.Success) return founded;
        _analytics.Send(_analytics.GamePreparationEvents.GuildCreate(draft.Type, draft.CountryCode));
        Draft = new();
        await _notices.ShowCreated(draft.Banner, draft.Name);
        _tabs.Switch(GuildsScenePanelTab.MEMBER);
        return founded;
    }

    async Task<Result> Update()
    {
        // The guild may have a key of words that everybody reads in his language.
        var description = Draft.Description == _before.Description ? _guild.Description : Draft.Description;
        var updated = await _guilds.UpdateGuild(new()
        {
            clanId = _guild.Id, countryCode = Draft.CountryCode, name = Draft.Name, description = description, banner = Draft.Banner, type = Draft.Type,
            adminGender = AdminGender,
        });
        if (!updated.Success) return updated;
        _analytics.Send(_analytics.GamePreparationEvents.GuildEdit(Draft.Type, Draft.CountryCode));
        _tabs.Switch(GuildsScenePanelTab.MEMBER);
        return updated;
    }
}
