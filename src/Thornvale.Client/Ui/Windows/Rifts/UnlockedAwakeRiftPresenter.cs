using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>An open rift with what it gives, and the way there.</summary>
public sealed class UnlockedAwakeRiftPresenter : Button
{
    [SceneField] ListRow _row = null!;
    [SceneField] ItemIcon[] _dustIcons = null!;
    [Inject] IAssets _assets = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    [Inject] AnalyticsManager _analyticsManager = null!;

    public long TimeToClose { set => _row.Note = _localizationManager.FormatAsTimer(value, 3); }

    public void Setup(string hexMapId, string[] dusts)
    {
        _row.Icon = _assets.Get<Sprite>($"realm_{hexMapId}");
        _row.TitleIds = LocalizationHelper.RegionIconLabel(hexMapId);
        foreach (var (place, icon) in _dustIcons.Index())
        {
            icon.Object.SetActive(place < dusts.Length);
            if (place < dusts.Length) icon.Setup(new RewardItem { Name = $"{dusts[place]}_small" }); // a pinch stands for all of its kind
        }
        this.Subscribe(() => _analyticsManager.Send(_analyticsManager.ShopEvents.RiftLobbyBooster(GamePreparationEvents.LobbyClick.Dungeon, hexMapId)));
    }
}
