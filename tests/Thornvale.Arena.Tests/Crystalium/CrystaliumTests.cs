using Thornvale.Arena.Crystalium;
using Thornvale.Arena.Pvp;
using Thornvale.Arena.Tests.Pvp;
using Thornvale.Client.Contracts.Arena;
using Thornvale.Client.Services.Arena;
using Thornvale.Maps.HexMaps;

namespace Thornvale.Arena.Tests.Crystalium;

public sealed class CrystaliumTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    CrystaliumService Crystalium => _game.App.Get<CrystaliumService>();

    PvpCrystaliumTab Enter(bool isNew, int crystals, int orbs)
    {
        _game.OnServer(player =>
        {
            var items = player.Change(s => s.GameItems);
            items.Add("arena_crystals", crystals);
            items.Add("orb_red", orbs);
            if (!isNew) player.Change(s => s.OnBoardProgress).ContentTutorialProgress[ContentType.PVP_CRYSTALIUM] = OnBoardProgress.COMPLETE;
        });
        _game.EnterArena((int)PvpTab.CRYSTALIUM);
        return _game.App.Get<PvpCrystaliumTab>();
    }

    void Answer(string button)
    {
        _game.Run(.6);
        _game.Click(button);
        _game.Run(1.5);
    }

    [Fact]
    public void A_player_grows_crystals_as_long_as_he_can_pay_and_takes_them_back_for_an_orb()
    {
        var tab = Enter(isNew: false, crystals: 140, orbs: 1);
        _game.Do(() => tab.StatList.ShowDetails(Statistics.ATTACK, TileColor.RED).Forget());
        foreach (var level in (int[])[1, 2])
        {
            Answer("Grow");
            Assert.Equal(level - 1, Assert.IsType<PvpCrystaliumLevelUpConfirmWindow>(_game.Windows.TopModel).LevelFrom.Level);
            _game.Do(() => ((PvpCrystaliumLevelUpConfirmWindow)_game.Windows.TopModel!).ConfirmAction(Client.Ui.Windows.ConfirmWindow2.ActionType.OPTION_2));
            _game.Run(1.5);
            Assert.Equal(level, Crystalium.GetCurrentLevel(Statistics.ATTACK, TileColor.RED));
        }
        Answer("Grow");
        Assert.Contains("Not enough crystals", _game.Texts());
        Answer("To the arena");
        Assert.Equal(PvpTab.BATTLE, _game.App.Get<PvpMainPanel>().Current.Tab);
        Assert.Equal((int)PvpTab.BATTLE, ((PvpSceneParameters)_game.App.Get<BackButtonManager>().GetActiveParameters()!).TabId);

        _game.Do(() => _game.App.Get<PvpMainPanel>().SwitchTab(PvpTab.CRYSTALIUM));
        _game.Lag = 1.5;
        _game.Do(() => tab.RespecHeader.RespecColor(TileColor.RED).Forget());
        _game.Run(.6);
        _game.Click("Take back");
        _game.Run(.5);
        _game.Game.Input.Click(_game.Shown<PvpCrystaliumStatItem>().First().Object); // too late for the old price
        _game.Run(2);
        Assert.Null(_game.Windows.TopModel);
        Assert.Equal((0, 140, 0), (Crystalium.GetCurrentLevel(Statistics.ATTACK, TileColor.RED), Has("arena_crystals"), Has("orb_red")));
        _game.Do(() => tab.RespecHeader.RespecColor(TileColor.RED).Forget());
        Answer("To the shop");
        _game.Until(() => _game.App.Get<NavigationManager>().CurrentElementName == ApplicationFeatures.SHOP);
    }

    int Has(string item) => _game.App.Get<Gamestate>().GameItems.GetAmount(item);

    [Fact]
    public void The_lesson_goes_on_where_the_player_has_left_it()
    {
        Enter(isNew: true, crystals: 0, orbs: 0);
        var progress = _game.App.Get<Gamestate>().OnBoardProgress;
        Assert.Equal(1, progress.GetProgress(ContentType.PVP_CRYSTALIUM));
        Answer("Show me!");
        Answer("And then?");
        Assert.Equal(3, progress.GetProgress(ContentType.PVP_CRYSTALIUM));
        _game.Do(() => _game.App.Get<PvpMainPanel>().SwitchTab(PvpTab.BATTLE));
        _game.Run(1);
        _game.Do(() => _game.App.Get<PvpMainPanel>().SwitchTab(PvpTab.CRYSTALIUM));
        _game.Run(1);
        Assert.Equal(4, progress.GetProgress(ContentType.PVP_CRYSTALIUM));
        Assert.NotEmpty(_game.App.Get<ObjectHighlighter2>().GetHighlightedObjects());
        Answer("And then?");
        Answer("And then?");
        _game.Run(1);
        Assert.All(_game.App.Get<ObjectHighlighter2>().GetHighlightedObjects(), lit => Assert.Equal(1, lit.Get<CanvasGroup>()?.Alpha ?? 1));
        Answer("I see");
        Assert.True(progress.IsCompleted(ContentType.PVP_CRYSTALIUM));
    }

    [Fact]
    public void The_place_that_opens_it_leads_there()
    {
        Enter(isNew: false, crystals: 0, orbs: 0);
        _game.Do(() => _game.App.Get<PvpMainPanel>().SwitchTab(PvpTab.BATTLE));
        var map = _game.App.Get<GameConfig>().HexMapsConfig.GetHexMapConfig("kuuma_desert")!;
        var place = map.Tiles.Find(tile => tile.Tags.Contains(TileTags.UnlockCrystalium))!;
        Assert.True(_game.App.Get<UnlockedContents>().NeedsIntroduction(place.Tags));
        _game.Do(() => _game.App.Get<UnlockedContents>().Introduce(place, "kuuma_desert").Forget());
        Answer("Let's see!");
        Assert.Equal(PvpTab.CRYSTALIUM, _game.App.Get<PvpMainPanel>().Current.Tab);
    }
}
