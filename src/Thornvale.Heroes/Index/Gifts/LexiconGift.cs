namespace Thornvale.Heroes.Index.Gifts;

/// <summary>What a find brings.</summary>
/// <param name="Click">Claims it, or says why that can't be done yet.</param>
/// <param name="ShowItem">Tells what it is.</param>
public sealed record LexiconGift(RewardItem Item, LexiconService.RewardState State, Func<Task<Result>> Click, Func<Task> ShowItem);
