using Thornvale.Client.Ui.Navigation;
using static Thornvale.Client.Ui.Navigation.ApplicationFeatures;

namespace Thornvale.Client.Services.Quests;

/// <summary>Tells of visits that a quest may wait for, wherever the player goes.</summary>
public sealed class QuestVisits(QuestsService quests, BackButtonManager features) : IInitialize
{
    /// <summary>What quests call the features.</summary>
    static readonly Dictionary<string, string> Words = new()
    {
        [INBOX] = "inbox", [INDEX] = "lexicon", [MARKET] = "market", [MISSIONS] = "quests",
        [PVP] = "pvp", [GUILDS] = "guild", [ARENA] = "training", [LIBRARY] = "library",
        [SHOP] = "shop", [REFERRALS] = "friends", [EVENTS] = "events",
    };

    public void Initialize() => features.ActiveFeatureChanged += (feature, _) =>
    {
        if (feature != null && Words.TryGetValue(feature, out var word)) quests.SendQuestVisitFeatureIfRequired(word);
    };
}
