using Thornvale.Server.Pvp;

namespace Thornvale.Server.Routes.Pvp;

/// <summary>The player says who fights for him while he is away.</summary>
sealed class SetDefenseTeamHeroes : Route<SetDefenseTeamHeroesMessage.Request>
{
    protected override void Handle(PlayerRequest player, SetDefenseTeamHeroesMessage.Request request) =>
        PvpDefence.Choose(player, request.HeroesIds, request.LeaderSlot);
}

sealed class OlderSetDefenseTeamHeroes : Route<OldSetDefenseTeamHeroesMessage.Request>
{
    protected override void Handle(PlayerRequest player, OldSetDefenseTeamHeroesMessage.Request request) =>
        PvpDefence.Choose(player, request.Heroes, request.LeaderSlot);
}

/// <summary>A dragon flies with them.</summary>
sealed class SetDefenseTeamDragon : Route<SetDefenseTeamDragonMessage.Request>
{
    protected override void Handle(PlayerRequest player, SetDefenseTeamDragonMessage.Request request) =>
        PvpDefence.Save(player, team => team.DragonId = request.DragonId);
}

sealed class OlderSetDefenseTeamDragon : Route<OldSetDefenseTeamDragonMessage.Request>
{
    protected override void Handle(PlayerRequest player, OldSetDefenseTeamDragonMessage.Request request) =>
        PvpDefence.Save(player, team => team.DragonId = request.DragonId);
}

/// <summary>Where they fight.</summary>
sealed class SetDefenseTeamBackground(PvpRecords records) : Route<SetDefenseTeamBackgroundMessage.Request>
{
    protected override void Handle(PlayerRequest player, SetDefenseTeamBackgroundMessage.Request request) => records.Fight(player, request.Background);
}

sealed class ChangeBackgroundImage(PvpRecords records) : Route<ChangeBackgroundImageMessage.Request>
{
    protected override void Handle(PlayerRequest player, ChangeBackgroundImageMessage.Request request) => records.Fight(player, request.Background);
}

/// <summary>The player buys another place to defend.</summary>
sealed class UnlockDefenseBackground(PvpRecords records, Purse purse) : Route<UnlockDefenseBackgroundMessage.Request>
{
    protected override void Handle(PlayerRequest player, UnlockDefenseBackgroundMessage.Request request) => records.Buy(player, request.Background, purse);
}

sealed class UnlockBackgroundSlot(PvpRecords records, Purse purse) : Route<UnlockBackgroundSlotMessage.Request>
{
    protected override void Handle(PlayerRequest player, UnlockBackgroundSlotMessage.Request request) => records.Buy(player, request.Background, purse);
}
