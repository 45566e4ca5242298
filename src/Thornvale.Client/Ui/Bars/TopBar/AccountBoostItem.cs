using Thornvale.Client.Contracts.Shop;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Client.Ui.Bars;

/// <summary>A boost of the whole account, which the shop sells for a time.</summary>
/// <param name="boostType">Names its picture and texts.</param>
/// <param name="shopPage">Where it is sold.</param>
/// <param name="boost">How it stands now.</param>
/// <param name="isSold">Whether it is sold there now.</param>
/// <param name="click">Names its icon in the statistics.</param>
/// <param name="hiddenWhenOver">Others stay, in grey.</param>
public sealed class AccountBoostItem(
    string boostType, ShopSceneParameters.Mode shopPage, LobbyClick click, Func<CommanderBoost?> boost, Func<bool> isSold, bool hiddenWhenOver = false)
{
    public string BoostType => boostType;
    public ShopSceneParameters.Mode ShopPage => shopPage;
    public LobbyClick Click => click;
    public bool HiddenWhenOver => hiddenWhenOver;
    public CommanderBoost? Boost => boost();
    public bool IsSold => isSold();

    /// <param name="now">In server seconds.</param>
    public bool IsActive(long now) => Boost is { Active: true, Perpetual: true } || Boost?.Time > now;
}
