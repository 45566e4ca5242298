namespace Thornvale.Heroes.Details;

/// <summary>Tells what the gear sets of a hero give.</summary>
/// <param name="ActiveSets">Their ids.</param>
public sealed record HeroEquippedSetsWindow(WindowStack WindowStack, IReadOnlyList<string> ActiveSets)
{
    public void Close() => WindowStack.Pop().Forget();
}

public sealed class HeroEquippedSetsWindowPresenter : WindowPresenter<HeroEquippedSetsWindow>
{
    /// <summary>As many as six pieces can make.</summary>
    [SceneField] ActiveSetPresenter[] _presenters = [];

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        foreach (var (index, row) in _presenters.Index())
        {
            row.Object.SetActive(index < Model.ActiveSets.Count);
            if (index < Model.ActiveSets.Count) row.Setup(Model.ActiveSets[index]);
        }
    }
}

/// <summary>A gear set and what it gives.</summary>
public sealed class ActiveSetPresenter : Component
{
    [SceneField] ColoredIcon _setIcon = null!;
    [SceneField] LocalizableText _setName = null!, _setDescription = null!;

    public void Setup(string setId)
    {
        _setIcon.Setup(setId);
        _setName.IDS = LocalizationHelper.GearSetLabel(setId);
        _setDescription.IDS = LocalizationHelper.SetTooltipDescription(setId);
    }
}
