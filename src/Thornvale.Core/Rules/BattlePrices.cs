namespace Thornvale.Core.Rules;

/// <summary>What battles of all kinds cost: screens show it, and the server takes it.</summary>
public static class BattlePrices
{
    /// <param name="isLesson">Lessons are free, since a lost one has to be repeated.</param>
    public static Price GetPrice(this BattleConfig battle, bool isLesson = false) => new(isLesson ? 0 : battle.Cost.Amount, battle.Cost.Name);
}
