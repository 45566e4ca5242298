using Thornvale.Server.Guilds;

namespace Thornvale.Server.Routes.Guilds;

/// <summary>What a guild may be like.</summary>
static class GuildShapes
{
    const int LongestDescription = 180, LongestId = 40, HighestLevel = 1000;

    public static bool IsNameAllowed(string name) => Names.IsAllowed(name, 3, 16);

    public static void Check(string name, string description, string banner, string language, GuildType type, JoinConditions conditions, string oldName = "")
    {
        if (name != oldName && !IsNameAllowed(name)) throw new RequestRefused(ServerError.NOT_ALLOWED, "No guild may have this name.");
        if (description.Length > LongestDescription || description.Any(sign => char.IsControl(sign) && sign != '\n'))
            throw new RequestRefused(ServerError.LIMIT_REACHED, "This description is too long.");
        if (type is not (GuildType.Open or GuildType.InviteOnly) || !IsId(banner) || !IsId(language) || conditions.CommanderLevel is < 0 or > HighestLevel)
            throw new RequestRefused(ServerError.BAD_REQUEST, "No guild is like this.");
    }

    static bool IsId(string id) => id.Length is > 0 and <= LongestId && id.All(sign => char.IsAsciiLetterOrDigit(sign) || sign == '_');
}

sealed class CreateGuild(GuildBook guilds, Purse purse) : Route<GuildCreateMessage.Request, GuildCreateMessage.Response>, ISharing
{
    protected override GuildCreateMessage.Response Handle(PlayerRequest player, GuildCreateMessage.Request request)
    {
        if (player.State.ClanId != "") throw new RequestRefused(ServerError.NOT_ALLOWED, "You belong to a guild already.");
        GuildShapes.Check(request.Name, request.Description, request.Banner, request.CountryCode, request.Type, request.JoinConditions);
        if (!guilds.IsNameFree(request.Name, forGuild: "", player.Now)) throw new RequestRefused(ServerError.NOT_ALLOWED, "Another guild has this name.");
        foreach (var cost in player.Config.GuildsConfig.GuildCreationCost) purse.Pay(player, cost.Name, cost.Amount);
        var guild = guilds.Found(player, request.AdminGender, details =>
        {
            (details.Name, details.Description, details.Banner, details.CountryCode) = (request.Name, request.Description, request.Banner, request.CountryCode);
            (details.Type, details.JoinConditions) = (request.Type, request.JoinConditions);
        });
        return new() { Details = guild.Public };
    }
}

/// <summary>A guild changes its looks. Only how the leader is addressed costs nothing.</summary>
sealed class UpdateGuild(GuildBook guilds, Purse purse) : Route<GuildUpdateRequest>, ISharing
{
    protected override void Handle(PlayerRequest player, GuildUpdateRequest request)
    {
        var guild = guilds.Mine(player, GuildAction.EDIT_GUILD);
        var details = guild.Details;
        if (request.clanId != guild.Id) throw new RequestRefused(ServerError.NOT_ALLOWED, "This guild is not yours.");
        GuildShapes.Check(request.name, request.description, request.banner, request.countryCode, request.type, request.joinConditions, oldName: details.Name);
        if (!guilds.IsNameFree(request.name, guild.Id, player.Now)) throw new RequestRefused(ServerError.NOT_ALLOWED, "Another guild has this name.");
        var isOther = (details.Name, details.Description, details.Banner, details.CountryCode, details.Type, details.JoinConditions.CommanderLevel) !=
            (request.name, request.description, request.banner, request.countryCode, request.type, request.joinConditions.CommanderLevel);
        if (isOther)
            foreach (var cost in player.Config.GuildsConfig.GuildUpdateCost) purse.Pay(player, cost.Name, cost.Amount);
        (details.Name, details.Description, details.Banner, details.CountryCode) = (request.name, request.description, request.banner, request.countryCode);
        (details.Type, details.JoinConditions) = (request.type, request.joinConditions);
        guild[details.AdminUserId].RankGender = request.adminGender;
        guilds.Save(player, guild);
    }
}

sealed class EditRules(GuildBook guilds) : Route<GuildEditRulesMessage.Request>, ISharing
{
    const int Longest = 500;

    protected override void Handle(PlayerRequest player, GuildEditRulesMessage.Request request)
    {
        var guild = guilds.Mine(player, GuildAction.EDIT_RULES);
        if (request.Rules.Length > Longest) throw new RequestRefused(ServerError.LIMIT_REACHED, "Nobody keeps so many rules.");
        guild.Details.Rules = new() { Text = request.Rules, LastEditTimestamp = player.Now };
        guild[player.PlayerId].LastRulesReadTimestamp = player.Now;
        guilds.Save(player, guild);
    }
}

sealed class ViewRules(GuildBook guilds) : Route<GuildViewRulesMessage.Request>, ISharing
{
    protected override void Handle(PlayerRequest player, GuildViewRulesMessage.Request request)
    {
        var guild = guilds.Mine(player);
        guild[player.PlayerId].LastRulesReadTimestamp = player.Now;
        guilds.Save(player, guild);
    }
}

/// <summary>Tells whether a guild may have a name.</summary>
sealed class ValidateGuildName(GuildBook guilds) : Route<GuildValidateNameMessage.Request, GuildValidateNameMessage.Response>, ISharing
{
    protected override GuildValidateNameMessage.Response Handle(PlayerRequest player, GuildValidateNameMessage.Request request) =>
        new() { Accepted = GuildShapes.IsNameAllowed(request.Name) && guilds.IsNameFree(request.Name, player.State.ClanId, player.Now) };
}

/// <summary>Tells whether a team of a guild war may have a name. It may also have none.</summary>
sealed class ValidateTeamName : Route<GuildWarValidateTeamNameMessage.Request, GuildWarValidateTeamNameMessage.Response>
{
    protected override GuildWarValidateTeamNameMessage.Response Handle(PlayerRequest player, GuildWarValidateTeamNameMessage.Request request) =>
        new() { Accepted = Names.IsAllowed(request.Name, 0, 12) };
}
