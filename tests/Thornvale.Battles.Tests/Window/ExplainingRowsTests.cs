using Thornvale.Battles.Window.Windows;
using Thornvale.Combat.Engine;

namespace Thornvale.Battles.Tests.Window;

public sealed class ExplainingRowsTests : IDisposable
{
    readonly RunningGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Rows_grow_with_what_they_explain()
    {
        _game.Start(36);
        var battle = _game.Battle.Battlefield;
        var parent = _game.Game.NewScene("rows").Root;
        foreach (var view in battle.EnemyTeam.AllCreatures()[0].GetPassiveEffectViews())
        {
            var row = _game.App.Get<Templates>().Get(nameof(PassivePanelPresenter)).Instantiate<PassivePanelPresenter>(parent, _game.App.Scope);
            row.Setup(view);
            row.Object.LayoutNow();
            Assert.True(row.Rect.Size.Y > 100, $"{view.PassiveAbilityId} is {row.Rect.Size.Y} high");
        }
        Assert.NotEmpty(parent.Children);
    }
}
