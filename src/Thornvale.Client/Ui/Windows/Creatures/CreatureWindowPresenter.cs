using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Windows;

/// <summary>A creature's window over any screen.</summary>
public class CreatureWindowPresenter : WindowPresenter<CreatureWindow>
{
    [SceneField] CreatureWindowBody _body = null!;
    [SceneField(Optional = true)] GenericActionButton? _confirmButton = null, _cancelButton = null;

    /// <summary>Newcomers look at their first heroes in it.</summary>
    public override bool ClosesInLessons => true;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        Frame.TitleIds = Model.CreatureType switch
        {
            CreatureType.ENEMY => "tooltip.enemy.label",
            CreatureType.DRAGON => "tooltip.dragon.label",
            _ => "tooltip.hero.label",
        };
        _body.Show(Model);
        var model = Model;
        model.OnChange += _body.ShowTab;
        DisposeOnUnbind(new GenericDisposable(() => model.OnChange -= _body.ShowTab));
        ShowOffer();
    }

    void ShowOffer()
    {
        var offer = Model.Offer;
        _confirmButton?.Object.SetActive(offer != null);
        _cancelButton?.Object.SetActive(offer != null);
        if (offer == null || _confirmButton == null || _cancelButton == null) return;
        _confirmButton.Setup(offer.ConfirmButton);
        _cancelButton.Setup(offer.CancelButton);
        DisposeOnUnbind(_confirmButton.Subscribe(() => Model.CloseWithResult(ConfirmWindow2.ActionType.OPTION_2)));
        DisposeOnUnbind(_cancelButton.Subscribe(() => Model.CloseWithResult(ConfirmWindow2.ActionType.DEFAULT_CLOSE)));
        void Redraw() => _confirmButton.Setup(offer.ConfirmButton);
        offer.OnChange += Redraw;
        DisposeOnUnbind(new GenericDisposable(() => offer.OnChange -= Redraw));
    }
}
