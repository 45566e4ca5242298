namespace Thornvale.Battles.Modes.Titan;

public sealed class TitanRepeatWindowPresenter : WindowPresenter<TitanRepeatWindow>
{
    [SceneField] LocalizableText _damage = null!, _free = null!;
    [SceneField] SceneObject _lines = null!;
    [SceneField] Template _line = null!;
    [SceneField] ActionButton _repeat = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        _damage.SetParameters([_texts.FormatAsNumber(Model.Offer.PreviousDamage)]);
        _free.Object.SetActive(Model.Offer.IsFree);
        _free.SetParameters([_texts.FormatAsNumber(Model.Offer.FreeRepeats)]);
        foreach (var old in _lines.Children.ToArray()) old.Destroy();
        foreach (var line in Model.Lines) _line.Instantiate<TitanCostLine>(_lines).Setup(line);
        DisposeOnUnbind(_repeat.Subscribe(Model.Repeat));
    }
}
