namespace Thornvale.Maps.Reveals;

public sealed class NewCreaturePanelPresenter : RevealPresenter<NewCreaturePanel>
{
    [SceneField] CreatureReveal _reveal = null!;
    [SceneField] CanvasGroup _buttons = null!;
    [SceneField] TitleRibbon _header = null!;
    [SceneField] SceneObject _skills = null!;
    [SceneField] Text _leftStats = null!, _rightStats = null!;
    [SceneField] Template _skill = null!;
    [Inject] SoundsManager _sounds = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        if (_reveal.Setup(Model.AppearanceId, Model.Name, Model.Rarity, Model.Stars, Model.Kind, Model.KindIcon) is { } toy) DisposeOnUnbind(toy);
        _header.TitleIds = _texts.SaidOf(Model.Name, Model.Header);
        (_leftStats.Value, _rightStats.Value) = (Values(Model.Stats.Take(2)), Values(Model.Stats.Skip(2).Take(2)));
        foreach (var skill in Model.Skills)
        {
            var button = _skill.Instantiate<SkillButton>(_skills);
            button.Setup(skill);
            button.Clicked = ShowDetails;
        }
        Hide(_buttons);
        base.BindModel();
    }

    protected override void UnbindModel()
    {
        foreach (var skill in _skills.Children.ToArray()) skill.Destroy();
        base.UnbindModel();
    }

    string Values(IEnumerable<CreatureStat> stats) =>
        string.Join('\n', stats.Select(stat => $"<sprite name=\"{CreatureStatRow.IconOf(stat.Kind)}\"> {_texts.FormatAsNumber(stat.Value)}"));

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
        return celebration.Insert(celebration.Duration, Appear(_buttons, .4f));
    }
}
