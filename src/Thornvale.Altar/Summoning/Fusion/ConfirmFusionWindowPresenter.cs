namespace Thornvale.Altar.Summoning.Fusion;

public sealed class ConfirmFusionWindowPresenter : WindowPresenter<ConfirmFusionWindow>
{
    [SceneField] NewHeroCardPresenter _target = null!;
    [SceneField] SceneObject _givers = null!;
    [SceneField] Template _giver = null!;
    [SceneField] ActionButton _cancel = null!, _confirm = null!;
    [Inject] IServerClock _clock = null!;
    readonly List<RecipeIngredientSmallPresenter> _shown = [];

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        _target.Setup(new GameItem { Name = Model.Recipe.Id, Amount = 1 });
        foreach (var hero in Model.Givers)
        {
            var card = _giver.Instantiate<RecipeIngredientSmallPresenter>(_givers);
            card.Setup(hero);
            _shown.Add(card);
        }
        _confirm.SetIconWithValue(Model.Recipe.Cost);
        DisposeOnUnbind(_cancel.Subscribe(Model.Close));
        DisposeOnUnbind(_confirm.Subscribe(Model.Confirm));
        DisposeOnUnbind(_clock.Subscribe(_ => Refresh()));
        Refresh();
    }

    protected override void UnbindModel()
    {
        foreach (var card in _shown) card.Object.Destroy();
        _shown.Clear();
    }

    /// <summary>Its time may end while the player thinks.</summary>
    void Refresh() => _confirm.ShowState(Model.Panel, Model.Recipe);
}
