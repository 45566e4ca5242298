using Thornvale.Client.Ui.Kit;

namespace Thornvale.Battles.Choice;

public sealed class BattleChoiceRow : Button
{
    [SceneField] ListRow _row = null!;
    public ListRow Row => _row;
}
