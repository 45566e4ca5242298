using System.Globalization;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>With its sign-up a guild's war begins, and is called off when the guild signs out again.</summary>
public sealed class WarSignUp(GameWorld world, WarStore wars, WarCastles castles, WarRanking ranking)
{
    public bool HasEnough(GuildRecord guild) => WarParticipants.Active(guild).Count() >= world.Config.GuildWarConfig.MinMembersToSignUpForWar;

    public void SignUp(Consequences what, GuildRecord guild)
    {
        var castle = guild.Details.WarData;
        WarBook.Require(castle.Phase == WarPhase.PRE_SIGN_UP, "Your guild can't sign up now.");
        WarBook.Require(HasEnough(guild), "Too few members take part.");
        wars.Save(what, new()
        {
            Id = string.Create(CultureInfo.InvariantCulture, $"war{castle.CurrentWarIndex}"),
            Phase = WarPhase.POST_SIGN_UP, PhaseEnd = what.Now + world.Economy.War.PostSignUp, DayEnds = guild.War.DayEnds, LastSeen = what.Now,
            Sides = [new() { GuildId = guild.Id, Name = guild.Details.Name, Banner = guild.Details.Banner, Score = ranking.ScoreOf(guild) }],
        });
    }

    public void SignOut(Consequences what, GuildRecord guild)
    {
        WarBook.Require(guild.Details.WarData.Phase == WarPhase.POST_SIGN_UP, "It is too late for that.");
        wars.Remove(what, guild.Details.WarData.CurrentWarLocationId);
        castles.Renew(what, guild);
    }
}
