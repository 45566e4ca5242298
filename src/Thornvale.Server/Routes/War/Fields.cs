using Thornvale.Server.Guilds;
using Thornvale.Server.War;

namespace Thornvale.Server.Routes.War;

/// <summary>
/// What can be done with squads before the war, in the castle, and in the war itself, on its map. Each has two routes; the one for the other time is refused.
/// </summary>
abstract class PlaceSquad(bool inWar, WarBook wars, CastleFields castle, WarFields fields, GuildBook guilds)
    : Route<GuildPlaceTeamOnFieldBeforeWarMessage.Request>, ISharing
{
    public override string Name => inWar ? NameOf<GuildPlaceTeamOnFieldDuringWarMessage>() : base.Name;

    protected override void Handle(PlayerRequest player, GuildPlaceTeamOnFieldBeforeWarMessage.Request request)
    {
        var guild = wars.Guild(player);
        guilds.Mine(player, guild.Details.WarData.Phase == WarPhase.PLANNING || !GuildBook.May(player, guild, GuildAction.PLACE_ANY_TEAM_ON_FIELD)
            ? GuildAction.PLACE_ANY_TEAM_ON_FIELD_RESTRICTED : GuildAction.PLACE_ANY_TEAM_ON_FIELD);
        if (inWar)
        {
            var (war, side) = wars.Fought(player, guild);
            fields.Place(war, side, request.TeamId, request.FieldId);
            wars.Save(player, war);
            return;
        }
        WarBook.RequireBeforeWar(player, guild);
        castle.Place(guild, request.TeamId, request.FieldId);
        guilds.Save(player, guild);
    }
}

sealed class PlaceSquadBeforeWar(WarBook wars, CastleFields castle, WarFields fields, GuildBook guilds) : PlaceSquad(false, wars, castle, fields, guilds);
sealed class PlaceSquadInWar(WarBook wars, CastleFields castle, WarFields fields, GuildBook guilds) : PlaceSquad(true, wars, castle, fields, guilds);

abstract class TakeSquadOff(bool inWar, WarBook wars, GuildBook guilds) : Route<GuildRemoveTeamFromFieldBeforeWarMessage.Request>, ISharing
{
    public override string Name => inWar ? NameOf<GuildRemoveTeamFromFieldDuringWarMessage>() : base.Name;

    protected override void Handle(PlayerRequest player, GuildRemoveTeamFromFieldBeforeWarMessage.Request request)
    {
        var guild = wars.Guild(player);
        var isRestricted = guild.Details.WarData.Phase is WarPhase.PLANNING or WarPhase.WAR
            || !GuildBook.May(player, guild, GuildAction.REMOVE_ANY_TEAM_FROM_FIELD);
        guilds.Mine(player, isRestricted ? GuildAction.REMOVE_ANY_TEAM_FROM_FIELD_RESTRICTED : GuildAction.REMOVE_ANY_TEAM_FROM_FIELD);
        if (inWar)
        {
            var (war, side) = wars.Fought(player, guild);
            var state = WarBook.SquadOf(war, side, request.TeamId);
            RequireUnlocked(player, guild, state.IsLocked, side.Squads[request.TeamId].OwnerId);
            WarBook.Require(!war.Attacks.ContainsKey(request.TeamId) && !state.IsDefeated, "This squad is fighting, or beaten.");
            (state.UniqueFieldId, state.IsLocked) = ("", false);
            wars.Save(player, war);
            return;
        }
        WarBook.RequireBeforeWar(player, guild);
        var squad = WarBook.SquadOf(guild, request.TeamId);
        RequireUnlocked(player, guild, squad.IsLocked, squad.OwnerId);
        (squad.FieldId, squad.IsLocked) = ("", false);
        guilds.Save(player, guild);
    }

    static void RequireUnlocked(PlayerRequest player, GuildRecord guild, bool isLocked, int owner) =>
        WarBook.Require(!isLocked || LockSquad.MayUnlock(player, guild, owner), "Somebody has locked this squad.");
}

sealed class TakeSquadOffBeforeWar(WarBook wars, GuildBook guilds) : TakeSquadOff(false, wars, guilds);
sealed class TakeSquadOffInWar(WarBook wars, GuildBook guilds) : TakeSquadOff(true, wars, guilds);

abstract class LockSquad(bool inWar, WarBook wars, GuildBook guilds) : Route<GuildSetTeamLockStatusBeforeWarMessage.Request>, ISharing
{
    public override string Name => inWar ? NameOf<GuildSetTeamLockStatusDuringWarMessage>() : base.Name;

    protected override void Handle(PlayerRequest player, GuildSetTeamLockStatusBeforeWarMessage.Request request)
    {
        var guild = wars.Guild(player);
        if (inWar)
        {
            var (war, side) = wars.Fought(player, guild);
            var state = WarBook.SquadOf(war, side, request.TeamId);
            RequireRight(player, guild, request.Lock, side.Squads[request.TeamId].OwnerId);
            state.IsLocked = request.Lock;
            wars.Save(player, war);
            return;
        }
        WarBook.RequireBeforeWar(player, guild);
        var squad = WarBook.SquadOf(guild, request.TeamId);
        RequireRight(player, guild, request.Lock, squad.OwnerId);
        squad.IsLocked = request.Lock;
        guilds.Save(player, guild);
    }

    static void RequireRight(PlayerRequest player, GuildRecord guild, bool toLock, int owner) =>
        WarBook.Require(toLock ? GuildBook.May(player, guild, GuildAction.TEAM_LOCK) : MayUnlock(player, guild, owner), "Your rank does not permit that.");

    internal static bool MayUnlock(PlayerRequest player, GuildRecord guild, int owner) => GuildBook.May(player, guild, GuildAction.TEAM_UNLOCK_RESTRICTED)
        || owner == player.PlayerId && guild.Details.WarData.Phase is not (WarPhase.PLANNING or WarPhase.WAR)
            && GuildBook.May(player, guild, GuildAction.TEAM_UNLOCK);
}

sealed class LockSquadBeforeWar(WarBook wars, GuildBook guilds) : LockSquad(false, wars, guilds);
sealed class LockSquadInWar(WarBook wars, GuildBook guilds) : LockSquad(true, wars, guilds);

/// <summary>Puts free squads on a field, the strongest first.</summary>
abstract class AutofillField(bool inWar, WarBook wars, CastleFields castle, WarFields fields, GuildBook guilds)
    : Route<GuildWarAutofillFieldBeforeWarMessage.Request, GuildWarAutofillFieldBeforeWarMessage.Response>, ISharing
{
    public override string Name => inWar ? NameOf<GuildWarAutofillFieldDuringWarMessage>() : base.Name;

    protected override GuildWarAutofillFieldBeforeWarMessage.Response Handle(PlayerRequest player, GuildWarAutofillFieldBeforeWarMessage.Request request)
    {
        var guild = wars.Guild(player, GuildAction.PLACE_ANY_TEAM_ON_FIELD_RESTRICTED);
        List<string> placed;
        if (inWar)
        {
            var (war, side) = wars.Fought(player, guild);
            placed = fields.Fill(war, side, request.FieldId, request.Rarity);
            WarBook.Require(placed.Count > 0, "No free squad fits there.");
            wars.Save(player, war);
        }
        else
        {
            WarBook.RequireBeforeWar(player, guild);
            placed = castle.Fill(guild.Details.WarData, request.FieldId, request.Rarity);
            WarBook.Require(placed.Count > 0, "No free squad fits there.");
            guilds.Save(player, guild);
        }
        return new() { AutofilledTeamIds = placed };
    }
}

sealed class AutofillFieldBeforeWar(WarBook wars, CastleFields castle, WarFields fields, GuildBook guilds) : AutofillField(false, wars, castle, fields, guilds);
sealed class AutofillFieldInWar(WarBook wars, CastleFields castle, WarFields fields, GuildBook guilds) : AutofillField(true, wars, castle, fields, guilds);

/// <summary>Marks a field of the opponent, so that members know where to attack.</summary>
sealed class SetFieldAim(WarBook wars) : Route<GuildWarPlaceAimMessage.Request>, ISharing
{
    protected override void Handle(PlayerRequest player, GuildWarPlaceAimMessage.Request request)
    {
        var guild = wars.Guild(player, GuildAction.PLACE_AIM);
        var (war, side) = wars.Fought(player, guild);
        var marked = war.Fields.GetItem(request.FieldId);
        WarBook.Require(marked != null && marked.GuildCurrentOwner != side.GuildId, "Only fields of the opponent can be marked.");
        var marks = war.Fields.AllItems.Count(other => other.HasAim && other.GuildCurrentOwner != side.GuildId);
        WarBook.Require(!request.AimEnable || marked!.HasAim || marks < player.Config.GuildWarConfig.AimLimit, "Your guild has no more marks.");
        (marked!.HasAim, marked.AimType) = (request.AimEnable, request.AimEnable ? request.AimType : FieldAimType.NONE);
        wars.Save(player, war);
    }
}
