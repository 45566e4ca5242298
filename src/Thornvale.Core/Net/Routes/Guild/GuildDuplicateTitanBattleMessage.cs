/*
 * Defines the guild/DuplicateTitanBattle call, which adds no request fields and returns a battle
 * id, prizes, the damage to the titan and figures for each creature.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildDuplicateTitanBattleMessage : GuildWithResponseMessage<BaseRequestMsg, GuildDuplicateTitanBattleMessage.Response>
{
    public override string Name => "guild/DuplicateTitanBattle";

    public class Response : BaseResponseMsg
    {
        public string BattleId { get; set; } = "";
        public List<RewardItem> Prizes { get; set; } = [];
        public List<CreatureFightData> CreaturesFightData { get; set; } = [];
        /// <summary>
        /// A long, whereas the damage figures of single creatures are floats.
        /// </summary>
        public long TitanDamageReceived { get; set; }
    }

    public class CreatureFightData
    {
        public CreatureDescription? Creature { get; set; }
        public float DealtDamage { get; set; }
        public float ReceiveDamage { get; set; }
        public float Healed { get; set; }
    }
}
