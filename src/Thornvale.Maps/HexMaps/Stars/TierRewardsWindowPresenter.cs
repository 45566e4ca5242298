namespace Thornvale.Maps.HexMaps.Stars;

public sealed class TierRewardsWindowPresenter : WindowPresenter<TierRewardsWindow>
{
    [SceneField] Text _stars = null!;
    [SceneField] LocalizableText _name = null!, _description = null!, _missing = null!;
    [SceneField] PrizeList _prizes = null!;

    protected override void Close() => Model.CloseAction();

    protected override void BindModel()
    {
        base.BindModel();
        _stars.Value = $"{Model.Stars}";
        (_name.IDS, _description.IDS) = (Model.Name, Model.Description);
        _missing.SetParameters($"{Model.MissingStars}");
        _prizes.SetPrizeList(Model.PotentialRewards, Model.ShowTooltip);
    }

    protected override void UnbindModel() => _prizes.Clear();
}
