using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Stage;

namespace Thornvale.Battles.Window.Windows;

public sealed class ResumeAfterDefeatWindowPresenter : WindowPresenter<ResumeAfterDefeatWindow>
{
    [SceneField] GenericActionButton _giveUp = null!, _revive = null!;
    [SceneField] List<ItemSlot> _items = null!;
    [Inject] IAssets _assets = null!;

    /// <summary>Only by one of the two buttons or the window's own.</summary>
    public override bool CanDefaultClose => false;

    protected override void Close() => Model.GiveUp();

    protected override void BindModel()
    {
        base.BindModel();
        _giveUp.Setup(ButtonConfigHelper.EmptyCancel("battlefield.pre_defeat_window.give_up"));
        _revive.Setup(ButtonConfigHelper.Buy(Model.RevivePrice, "battlefield.pre_defeat_window.revive"));
        DisposeOnUnbind(_giveUp.Subscribe(Model.GiveUp));
        DisposeOnUnbind(_revive.Subscribe(Model.Revive));
        for (var i = 0; i < _items.Count; i++)
        {
            _items[i].Object.SetActive(i < Model.Items.Count);
            if (i < Model.Items.Count) Show(_items[i], Model.Items[i]);
        }
    }

    void Show(ItemSlot slot, RewardItem item)
    {
        var rarity = (item as GearRewardItem)?.Rarity ?? CreatureRarity.UNDEFINED;
        slot.Rarity = rarity;
        slot.Icon = _assets.Get<Sprite>(item is GearRewardItem ? $"gear_{item.Name.Split('_')[^1]}_{rarity.ToString().ToLowerInvariant()}" : $"item_{item.Name}_icon");
    }
}
