namespace Thornvale.Guilds.War;

public sealed class OpenedWarChestPresenter : PanelBase<OpenedWarChest>
{
    [SceneField] ChestContents _contents = null!;
    [SceneField] Text _player = null!;
    [Inject] ItemTooltipHelper _itemTooltipHelper = null!;

    protected override void BindModel()
    {
        _player.Value = Text.Escape(Model.Chest.PlayerName);
        ShowPrizes();
    }

    void ShowPrizes() => _contents.Setup(Model.Chest.Picture, Model.Chest.NameIds, [Model.Prizes], prize => TellAbout(prize).Forget());

    async Task TellAbout(RewardItem prize)
    {
        if (await _itemTooltipHelper.TellAbout(prize, CreatureWindowLocation.GUILD_WAR, EquipmentObtainAnalyticHelper.From.GUILD_WAR) && HasModel) ShowPrizes();
    }
}
