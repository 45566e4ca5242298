namespace Thornvale.Server.Players;

/// <summary>When the world has changed, the heroes of those who live in it change with it.</summary>
sealed class NewWorld(GameWorld world, HeroRecords heroes) : Renewal
{
    public override void Renew(PlayerRequest player)
    {
        if (player.Memory<HeroesOf>().World == world.HeroesHash) return;
        heroes.RenewAll(player);
        player.Remember<HeroesOf>().World = world.HeroesHash;
    }

    [StoredAs("HeroesOf")]
    sealed class HeroesOf
    {
        public string World { get; set; } = "";
    }
}
