namespace Thornvale.Maps.Reveals;

public sealed class NewCreaturePanelPresenter : RevealPresenter<NewCreaturePanel>
{
    [SceneField] CreatureReveal _reveal = null!;
    [SceneField] CanvasGroup _buttons = null!;
    [SceneField] ActionButton _details = null!;
    [Inject] SoundsManager _sounds = null!;

    protected override void BindModel()
    {
        if (_reveal.Setup(Model.AppearanceId, Model.Name, Model.Rarity, Model.Stars, Model.Kind, Model.KindIcon) is { } toy) DisposeOnUnbind(toy);
        DisposeOnUnbind(_details.Subscribe(ShowDetails));
        _buttons.Alpha = 0;
        base.BindModel();
    }

    Task ShowDetails()
    {
        HideHand();
        return Model.ShowDetails();
    }

    protected override Task Ready(CancellationToken cancel) => _reveal.Ready(cancel);

    protected override Sequence Celebrate()
    {
        if (Model.Sound is { } sound) _sounds.PlayUISound(sound);
        var celebration = _reveal.Show();
        return celebration.Insert(celebration.Duration, _buttons.FadeTo(1, .4f));
    }
}
