using Newtonsoft.Json.Linq;

namespace Thornvale.Core.Model.State;

/// <summary>Picks the class of a reward by the members that it has, and never less than what the member is declared as.</summary>
sealed class RewardConverter : VariantConverter<RewardItem>
{
    // The first row whose members are all there wins.
    static readonly (string[] Members, Func<RewardItem> Create)[] Classes =
    [
        (["PotentialRewards"], () => new PotentialChestReward()),
        (["Stars", "Rarities"], () => new PotentialGearSetRewardItem()),
        (["AmountMin", "AmountMax", "RelatedGameItem"], () => new PotentialShardRewardItem()),
        (["AmountMin", "AmountMax"], () => new PotentialRewardItem()),
        (["LinkedGearId"], () => new GearRewardItem()),
        (["Stars", "Rarity"], () => new GearRewardItem()),
        (["LinkedAvatarId"], () => new AvatarRewardItem()),
        (["RelatedGameItem"], () => new ShardReward()),
        (["Background"], () => new DefenseBackgroundRewardItem()),
        (["Rewards"], () => new ChestReward()),
    ];

    protected override RewardItem Create(JObject json, Type declaredType)
    {
        foreach (var (members, create) in Classes)
            if (members.All(json.ContainsKey) && create() is var reward && declaredType.IsInstanceOfType(reward))
                return reward;
        return (RewardItem)Activator.CreateInstance(declaredType)!;
    }
}
