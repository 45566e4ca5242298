using Thornvale.Server.Quests;

namespace Thornvale.Server.Days;

/// <summary>The challenges: whoever has taken all prizes of a part goes on with the next one, and what he has done so far counts there, too.</summary>
public sealed class ChallengeLines(DayPay pay, Prizes prizes)
{
    public void Renew(PlayerRequest player)
    {
        foreach (var (category, parts) in player.Config.ChallengesConfig) Grow(player, GoOn(player, category, parts), parts);
    }

    /// <summary>Whoever is done with a part comes to the next one. When the world has changed, he goes on with the parts and quests that there are.</summary>
    static ChallengesLine GoOn(PlayerRequest player, ChallengesCategory category, List<ChallengesPart> parts)
    {
        var line = player.State.Challenges.Lines.GetValueOrDefault(category) ?? new() { Finished = true };
        var next = line.Finished ? line.Part + 1 : line.Part;
        var (part, finished) = (Math.Min(next, parts.Count), next > parts.Count);
        var quests = parts[part - 1].QuestIds;
        if ((part, finished) == (line.Part, line.Finished) && quests.SequenceEqual(line.Quests.Select(quest => quest.Id))) return line;
        return player.Change(s => s.Challenges).Lines[category] = new()
        {
            Part = part, Finished = finished,
            Quests = [.. quests.Select((id, place) =>
            {
                var before = line.Quests.ElementAtOrDefault(place);
                return new Quest { Id = id, Counter = before?.Counter ?? 0, Claimed = finished || part == line.Part && before?.Claimed == true };
            })],
        };
    }

    void Grow(PlayerRequest player, ChallengesLine line, List<ChallengesPart> parts)
    {
        var now = parts[line.Part - 1].QuestPrizes.ConvertAll(prize => pay.For(player, prize));
        if (now.Select(prize => prize.Amount).SequenceEqual(line.QuestPrizes.Select(prize => prize.Amount))) return;
        player.Change(s => s.Challenges);
        line.QuestPrizes = now;
    }

    public void Count(PlayerRequest player)
    {
        foreach (var quest in player.State.Challenges.Lines.Values.SelectMany(line => line.Quests).Where(quest => !quest.Claimed))
        {
            if (!player.Config.QuestsConfig.TryGetValue(quest.Id, out var config)) continue;
            var counter = QuestCount.Advance(player, config, quest.Counter);
            if (counter == quest.Counter) continue;
            player.Change(s => s.Challenges);
            quest.Counter = counter;
        }
    }

    /// <param name="questId">Empty for the prizes of the whole part.</param>
    /// <returns>What the player has received.</returns>
    public List<RewardItem> Claim(PlayerRequest player, ChallengesCategory category, string questId)
    {
        if (!player.State.Challenges.Lines.TryGetValue(category, out var line) || !player.Config.ChallengesConfig.TryGetValue(category, out var parts))
            throw new RequestRefused(ServerError.NOT_FOUND, "There is no such challenge.");
        var won = questId.Length > 0 ? TakeQuest(player, line, questId) : TakePart(player, category, line, parts);
        return prizes.Give(player, won.ConvertAll(prize => prize.Clone()), WaitingRewardType.QUESTS);
    }

    static List<RewardItem> TakeQuest(PlayerRequest player, ChallengesLine line, string questId)
    {
        var quest = line.Quests.Find(quest => quest.Id == questId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "There is no such challenge.");
        if (quest.Claimed) throw new RequestRefused(ServerError.NOT_ALLOWED, "You have had this prize.");
        if (quest.Counter < player.Config.QuestsConfig[questId].Target) throw new RequestRefused(ServerError.NOT_ALLOWED, "You have not come that far yet.");
        player.Change(s => s.Challenges);
        quest.Claimed = true;
        return line.QuestPrizes;
    }

    List<RewardItem> TakePart(PlayerRequest player, ChallengesCategory category, ChallengesLine line, List<ChallengesPart> parts)
    {
        if (line.Finished) throw new RequestRefused(ServerError.NOT_ALLOWED, "You have had this prize.");
        if (line.Quests.Exists(quest => !quest.Claimed)) throw new RequestRefused(ServerError.NOT_ALLOWED, "You have not come that far yet.");
        player.Change(s => s.Challenges);
        line.Finished = true;
        Grow(player, GoOn(player, category, parts), parts);
        return parts[line.Part - 1].Prizes;
    }
}

sealed class NewChallenges(ChallengeLines challenges) : Renewal
{
    public override void Renew(PlayerRequest player) => challenges.Renew(player);
}

sealed class ChallengesTally(ChallengeLines challenges) : Tally
{
    public override void Count(PlayerRequest player) => challenges.Count(player);
}
