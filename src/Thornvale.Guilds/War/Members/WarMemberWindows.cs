using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>What the lists of a war tell more of a member.</summary>
public sealed class WarMemberWindows(GuildWarService war, GuildWarPointsService points, GuildsService guilds, WarSquads squads,
    WindowStack windowStack, LocalizationManager texts)
{
    /// <summary>Nothing happens for somebody who is no member, nor for whoever's window is open already.</summary>
    public Task Open(int userId) => windowStack.TopModel is GuildWarMemberDetailsWindow open && open.Member.UserId == userId
        || war.GetMembers().Find(member => member.UserId == userId) is not { } member ? Task.CompletedTask
        : windowStack.Push(new GuildWarMemberDetailsWindow(windowStack, member, squads.Read(war.GetTeamIdsForUser(userId)), war.GetMaxPlayerSquads(),
            guilds.IsMemberOnline(userId)));

    /// <summary>Who has fought in a war that is over, also when they have left since.</summary>
    public IEnumerable<WarMemberItem> Describe(WarResultData result) => result.UsersResults.Where(user => user.Member != null).Select(Describe);

    WarMemberItem Describe(GuildGetWarResultMessage.UserResult user)
    {
        var (member, earned, details) = (user.Member!, user.UserPointsType, guilds.GetMemberDetails(user.Member!.UserId));
        var (attack, defense) = points.GetShownPoints(earned);
        return new(member.Profile, member.Score.TeamPower, details?.Rank, details?.RankGender ?? default, user.SquadsCount, IsSignedForWar: true)
        {
            IsCurrentUser = guilds.IsCurrentUser(member.UserId), AttacksLeft = war.GetMaxUniqueHeroesAmount() - user.HeroesUsedCount,
            Stats = new("guild_war.history.heroes_used", user.HeroesUsedCount, war.GetMaxUniqueHeroesAmount(), attack, defense),
        };
    }

    public Task ShowAll(WarResultData result) => windowStack.Push(new GuildWarUsersSummaryWindow(windowStack, this, [.. Describe(result)]));

    /// <summary>Where the points for a member's own chest come from.</summary>
    public void ShowChestPoints(WarState.UserPointsType earned)
    {
        var rules = points.GetIndividualChestPoints();
        DetailValue Line(string name, int value, int limit, bool isMain = false) => new($"guild_war.chest_points.{name}", texts.FormatAsScope(value, limit), isMain);
        windowStack.Push(new GenericContentWindow(windowStack)
        {
            Title = "guild_war.chest_points.title",
            Content = new DetailCard("guild_war.chest_points.header")
            {
                Values =
                [
                    Line("attack", earned.OffensePoints, rules.Offense.Limit), Line("defence", earned.DefensePoints, rules.Defense.Limit),
                    Line("donation", earned.BankDonationPoints, rules.BankDonation.Limit), Line("victory", earned.WarVictoryPoints, rules.WarVictory.Limit),
                    Line("total", earned.GetTotalPointsForChest(rules.TotalLimit), rules.TotalLimit, isMain: true),
                ],
            },
            Option2 = ButtonConfigHelper.Ok("window.button.ok"),
        }).Forget();
    }
}
