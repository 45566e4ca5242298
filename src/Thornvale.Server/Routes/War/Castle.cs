using Thornvale.Server.Guilds;
using Thornvale.Server.War;

namespace Thornvale.Server.Routes.War;

/// <summary>The player makes or changes a squad of his.</summary>
sealed class SetSquad(WarBook wars, CastleSquads squads, GuildBook guilds) : Route<GuildSetTeamMessage.Request>, ISharing
{
    protected override void Handle(PlayerRequest player, GuildSetTeamMessage.Request request)
    {
        var guild = wars.Guild(player, GuildAction.SET_OWN_WAR_TEAM);
        WarBook.RequireBeforeWar(player, guild);
        squads.Set(player, guild, request);
        guilds.Save(player, guild);
    }
}

sealed class RemoveSquad(WarBook wars, GuildBook guilds) : Route<GuildRemoveTeamMessage.Request>, ISharing
{
    protected override void Handle(PlayerRequest player, GuildRemoveTeamMessage.Request request)
    {
        var guild = wars.Guild(player);
        WarBook.RequireBeforeWar(player, guild);
        var squad = WarBook.SquadOf(guild, request.TeamId);
        WarBook.Require(squad is { FieldId: "", IsLocked: false }, "This squad stands on a field, or somebody has locked it.");
        var own = guild.Details.WarData.Phase == WarPhase.PLANNING ? GuildAction.REMOVE_OWN_WAR_TEAM_RESTRICTED : GuildAction.REMOVE_OWN_WAR_TEAM;
        if (squad.OwnerId != player.PlayerId || !GuildBook.May(player, guild, own)) guilds.Mine(player, GuildAction.REMOVE_ANY_WAR_TEAM);
        CastleSquads.Dissolve(player, guild, request.TeamId);
        guilds.Save(player, guild);
    }
}

sealed class SignUp(WarBook wars, WarSignUp war) : Route<BaseRequestMsg>, ISharing
{
    public override string Name => NameOf<GuildRegisterMessage>();

    protected override void Handle(PlayerRequest player, BaseRequestMsg request) => war.SignUp(player, wars.Guild(player, GuildAction.SIGN_UP_TO_WAR));
}

sealed class SignOut(WarBook wars, WarSignUp war) : Route<BaseRequestMsg>, ISharing
{
    public override string Name => NameOf<GuildUnregisterMessage>();

    protected override void Handle(PlayerRequest player, BaseRequestMsg request) => war.SignOut(player, wars.Guild(player, GuildAction.SIGN_UP_TO_WAR));
}

/// <summary>A leader decides who takes part in the next war.</summary>
sealed class EditParticipation(WarBook wars, WarParticipants participants, GuildBook guilds)
    : Route<GuildWarEditMemberParticipationStatusMessage.Request, GuildWarEditMemberParticipationStatusMessage.Response>, ISharing
{
    protected override GuildWarEditMemberParticipationStatusMessage.Response Handle(
        PlayerRequest player, GuildWarEditMemberParticipationStatusMessage.Request request)
    {
        var guild = wars.Guild(player, GuildAction.EDIT_MEMBER_PARTICIPATION_STATUS);
        var castle = guild.Details.WarData;
        WarBook.Require(castle.Phase <= WarPhase.PRE_SIGN_UP, "Your guild has signed up already.");
        WarBook.Require(castle.MembersParticipatedStatus.ContainsKey(request.MemberId) && request.MemberParticipationStatus != MemberParticipationStatus.LEFT,
            "Nobody of that name belongs to your guild.");
        WarBook.Require(request.MemberId != guild.Details.AdminUserId, "A leader always takes part.");
        WarBook.Require(request.MemberParticipationStatus != MemberParticipationStatus.ACTIVE || participants.MayGo(guild, request.MemberId), "It is too late for that.");
        guild.War.Choices[request.MemberId] = request.MemberParticipationStatus;
        participants.Enrol(guild);
        guilds.Save(player, guild);
        return new() { MemberParticipationStatus = request.MemberParticipationStatus };
    }
}
