namespace Thornvale.Client.Services.Sounds;

// The names of these values are the names of the sounds.

public enum UISoundId
{
    BaseButtonClick, Toggle, OpenHeroesScene, UnlockDragon, MarketPurchaseClick, ArenaLevelUpHero, ArenaCancelTraining, EquipButtonClick,
    RemoveEquipmentButtonClick, UpgradeEquipmentButtonClick, AddedStat, AccountUpgraded, UnlockRegion, TabButtonClick, UnlockHero,
}

public enum GameplaySound
{
    Move01, Move02, Move03, PotionTap, PotionDefending, PotionAttacking, AttackSkill, HealingSkill, Buff, Debuff, TargetSelector, EnemyHit, HeroHit,
    EnemyDeath, HeroDeath, VictoryPopup, VictoryRewards, DefeatPopup, DefeatRewards, ParticleTrail, DragonManaLoaded, HeroManaLoaded, CoinPickUp,
    GoldPickUp, Collect, EnemySpawn, GemTap, SpecialGemCreated, RedAttackTrail, GreenAttackTrail, BlueAttackTrail, YellowAttackTrail,
    PurpleAttackTrail, PrepareAttackStage_1, PrepareAttackStage_2, PrepareAttackStage_3, PrepareAttackLoop, BossDeath, BuyBallista, BuyBarricade,
    BuyBatteringRam, BuyCaltrap, BuyCatapult, BuyMedicsTent, BuyPitfallTrap, BuySwamp, OpenGuildWarsScene, StartGuildWarBattle, StartBattle,
    TavernAmbienceLoop,
}

public enum MarketSound { Cat, BluePotion, VioletPotion, Scroll, ShopKeeperWelcome, ShopKeeperHelp, ShopKeeperFriends, ShopOpen }

public enum ArenaSound { StartTraining, TrainingGlow }

public enum TutorialSfx { LuminaFireWoosh, DragonSpawn, HeroesSpawn }

public enum ChestSound { Guild, GuildWar, Star }

public enum Ambients { ScrollsPortal }

public enum Music
{
    None, Menu, Market, RaidBossBattle, CampaignBattle1, CampaignBattle2, CampaignBattle3, Tutorial, TutorialBattle, GuildWarLobby, Rifts, Tavern,
    DragonsCave,
}

public enum BattlefieldMusic { NONE, STANDARD_RANDOM, RAID_BOSS, TUTORIAL, GUILD_WARS }

public enum BattlefieldSound { NONE, STANDARD, GUILD_WARS }
