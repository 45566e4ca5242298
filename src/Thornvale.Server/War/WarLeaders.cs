using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>What computed leaders do for their guilds. Wherever a person leads, they leave it to him.</summary>
public sealed class WarLeaders(GameWorld world, GuildBook guilds, SharedStore store, WarSignUp signUp, WarShop shop, CastleFields castle, WarFields fields)
{
    /// <summary>They give members some time to do it themselves.</summary>
    public void SignUpLater(Consequences what, GuildRecord guild)
    {
        var wait = world.Economy.War.CompanySignsUpAfter;
        if (guild.War.SignsUpAt == 0)
        {
            guild.War.SignsUpAt = what.Now + wait;
            store.Save(what, guild.Id, guild); // no member sees it, so the book of guilds would leave it out
        }
        else if (!GameClock.IsAhead(guild.War.SignsUpAt, what.Now, what.Now + wait) && signUp.HasEnough(guild)) signUp.SignUp(what, guild);
    }

    /// <summary>They come when the shop is about to close, after the members who may do that themselves.</summary>
    public void Buy(GuildRecord guild)
    {
        if (guild.IsLedByCompany) shop.Spend(guild);
    }

    /// <summary>Whoever stands free when the war begins gets a field, and a trap if there is one.</summary>
    public void Place(GuildRecord guild)
    {
        if (!guild.IsLedByCompany) return;
        castle.Fill(guild.Details.WarData);
        CastleFields.LayTraps(guild.Details.WarData);
    }

    /// <summary>During the war they send whoever is free where nobody stands.</summary>
    public void SendOut(WarRecord war)
    {
        foreach (var side in war.Sides.Where(side => guilds.Open(side.GuildId)?.IsLedByCompany != false)) fields.Fill(war, side);
    }
}
