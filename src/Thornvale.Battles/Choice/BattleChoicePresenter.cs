using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Battles.Choice;

public sealed class BattleChoicePresenter : PanelBase<BattleChoice>
{
    [SceneField] SceneObject _list = null!;
    [SceneField] SignButton _back = null!;
    [SceneField] Template _heading = null!, _row = null!;
    [Inject] IAssets _assets = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] SoundsManager _sounds = null!;

    protected override void BindModel()
    {
        _sounds.PlayMusic(Music.Menu);
        DisposeOnUnbind(_back.Subscribe(Model.Leave));
        if (_list.Children.Count > 0) return;
        foreach (var group in Model.Battles.GroupBy(battle => battle.Group))
        {
            _heading.Instantiate<Heading>(_list).TitleIds = group.Key;
            foreach (var battle in group) AddRow(battle);
        }
    }

    void AddRow(ReadyBattle battle)
    {
        var row = _row.Instantiate<BattleChoiceRow>(_list);
        row.Row.TitleIds = battle.Name;
        row.Row.Note = _texts.GetText("battle.choice.note", battle.Level, battle.Config.Waves.Count);
        row.Row.Icon = _assets.Get<Sprite>(AssetPaths.Avatar(battle.Icon));
        row.Clicked += () => Model.Start(battle);
    }
}
