using Thornvale.Client.Services.Promotions;

namespace Thornvale.Shop.Offers;

/// <summary>What the window of an offer shows between the ground and the price.</summary>
public abstract class OfferArt : Component
{
    /// <summary>It has buttons in its picture, in place of the one below.</summary>
    public virtual bool SellsItself => false;

    /// <summary>Again with each change of the offer.</summary>
    public abstract void Show(OfferWindow offer);

    public virtual void Enter() { }

    /// <summary>The player has bought it.</summary>
    public virtual Task Celebrate() => Task.CompletedTask;
}
