using Thornvale.Client.Services.Referrals;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Social.Referrals;

public sealed class ReferralsInviteOpener(Func<ReferralsInviteWindow> createWindow, WindowStack windows) : IPromotionOpener
{
    public Type Content => typeof(ReferralsInviteMessage);
    public Task Open(CrmPromotion promotion) => windows.Ask(createWindow());
}
