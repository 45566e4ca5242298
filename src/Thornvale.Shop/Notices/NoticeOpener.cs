using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Notices;

/// <summary>Shows one kind of notice in its window, and tells the server that the player has seen it.</summary>
public sealed class NoticeOpener<TContent, TWindow>(Func<TContent, TWindow> create, WindowStack windows, CrmService crm) : IPromotionOpener
    where TContent : CrmContent where TWindow : class, IQuestion<bool>
{
    public Type Content => typeof(TContent);

    public Task Open(CrmPromotion promotion)
    {
        crm.SendPromotionShown(promotion.PromotionId).Forget();
        return windows.Ask(create((TContent)promotion.Content));
    }
}
