using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Sharing;
using Thornvale.Client.Services.Sparring;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Social.Chat;

/// <summary>Friendly fights: the player posts a team in the chat, takes on one that stands there, and reads how others fared.</summary>
public sealed class ChatSparring(SparringService sparring, ApplicationNavigation navigation, IShareService share, ToastManager2 toasts, IServerClock clock,
    LocalizationManager texts, IUserAccount account, ActiveFeaturesService features, FeaturesManager reached, AnalyticsManager analytics)
{
    public bool CanPostIn(ChatChannelType channel) => channel is ChatChannelType.GUILD or ChatChannelType.GLOBAL && features.IsFeatureActive(Features.SPARRING);

    /// <summary>The player does not know the arena yet. A click tells him so.</summary>
    public bool IsLocked => !reached.IsFeatureUnlocked(ApplicationFeatures.SPARRING, null);

    /// <summary>The player's last team was posted a moment ago.</summary>
    public bool MustWait => sparring.IsSetTeamOnCooldown(clock.CurrentServerTime);

    public ChatOffer OfferOf(ChatMessage message) => message.Type switch
    {
        TextMessageType.SparringResultMessage => ChatOffer.SHOW_RESULT,
        TextMessageType.SparringTeamMessage when message.Author?.UserId != account.UserId => ChatOffer.SPAR,
        TextMessageType.SparringTeamMessage when sparring.GetTeamLink(message.Content.SparringTeamId) != null => ChatOffer.INVITE,
        _ => ChatOffer.NONE,
    };

    public void Post(ChatChannelType channel, string language, int room)
    {
        if (MustWait) Say("chat.sparring.sparring_cooldown.toast", texts.FormatAsTimer(Math.Max(1, sparring.GetCooldownTime(clock.CurrentServerTime)), 3));
        else Open(ApplicationFeatures.SET_SPARRING_TEAM, new SetSparringTeamFeatureParameters { ChannelType = channel, Language = language, Channel = room });
    }

    public Task Follow(SpeechEntry entry) => entry.Offer switch
    {
        ChatOffer.SPAR => Fight(entry.Message),
        ChatOffer.INVITE => Invite(entry.Message),
        ChatOffer.SHOW_RESULT => ShowResult(entry.Message),
        _ => Task.CompletedTask,
    };

    Task Fight(ChatMessage message)
    {
        var team = message.Content.SparringTeamId;
        if (Open(ApplicationFeatures.SPARRING, new SparringBattleParameters { SparringTeamId = team, ChatChannelId = message.ChannelId }))
            Report(SparringEvents.SparringAction.VIEW_TEAM, team, message);
        return Task.CompletedTask;
    }

    async Task Invite(ChatMessage message)
    {
        await share.ShareText("chat.sparring.invite_button", "chat.sparring.external_invite.description", sparring.GetTeamLink(message.Content.SparringTeamId)!);
        Say("chat.sparring.link_copied.toast");
    }

    async Task ShowResult(ChatMessage message)
    {
        var (id, until) = (message.Content.SparringId, message.Content.SparringTeamExpirationTimestamp);
        var fight = id.Length > 0 && until >= clock.CurrentServerTime ? await sparring.GetSparringResultData(id) : null;
        if (fight is not { Success: true })
        {
            Say("chat.sparring.sparring_expired.toast");
            Report(SparringEvents.SparringAction.RESULTS_NON_AVAILABLE, id, message);
        }
        else if (Open(ApplicationFeatures.SPARRING, new SparringBattleSummaryParameters { Fight = fight.Data! }))
            Report(SparringEvents.SparringAction.VIEW_RESULTS, id, message);
    }

    bool Open(string feature, object parameters)
    {
        var opened = navigation.TryOpenFeature(feature, parameters);
        if (!opened.Success)
            Say(opened.Error.Code == ApplicationNavigation.FEATURE_LOCKED ? "chat.sparring.feature_locked.toast" : "battle.feature_unavailable.toast");
        return opened.Success;
    }

    void Say(string text, params string[] parameters) => toasts.Show(new Toast { Description = text, DescriptionParameters = parameters });
    void Report(string action, string id, ChatMessage message) => analytics.Send(analytics.SparringEvents.SparringActionEvent(action, id, message.ChannelId));
}
