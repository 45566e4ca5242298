namespace Thornvale.Arena.Crystalium;

/// <summary>Asks whether the player buys a level, with the crystal as it is and as it will be.</summary>
public sealed class PvpCrystaliumLevelUpConfirmWindow : ConfirmWindow2
{
    public PvpCrystaliumLevelUpConfirmWindow(WindowStack windowStack, CrystalLevel levelFrom, CrystalLevel levelTo, Price cost) : base(windowStack)
    {
        (LevelFrom, LevelTo, Title) = (levelFrom, levelTo, "crystalium.levelup.title");
        (Option1, Option2) = (ButtonConfigHelper.EmptyCancel("crystalium.button.cancel"), ButtonConfigHelper.Buy(cost, "crystalium.button.upgrade"));
    }

    public CrystalLevel LevelFrom { get; }
    public CrystalLevel LevelTo { get; }
}
