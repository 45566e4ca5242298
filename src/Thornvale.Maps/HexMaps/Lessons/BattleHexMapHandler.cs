using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Panels;
using Thornvale.Core.Model.State;
using static Thornvale.Client.Ui.Panels.DialogPanel.NarratorType;
using static Thornvale.Client.Ui.Panels.SimpleDialogPanel.PositionType;

namespace Thornvale.Maps.HexMaps.Lessons;

/// <summary>Leads to one of the first battles: perhaps to a find on the way, then to the battle, then to the button that begins it.</summary>
public sealed class BattleHexMapHandler(DialogPanelHelper dialogs, OnboardingAnalyticsHelper analytics, ApplicationNavigation navigation)
    : HexMapHandler(dialogs, analytics)
{
    /// <param name="Battle">Its place on the map.</param>
    /// <param name="Find">The place before it; empty for none.</param>
    /// <param name="FindStep">What the click on the find is reported as.</param>
    /// <param name="Welcome">Said at the beginning, unless the player is past the find already.</param>
    /// <param name="Advice">Said beside the button that begins the battle.</param>
    sealed record Way(string Battle, string Find = "", string FindStep = "", Func<DialogPanel>? Welcome = null, Func<DialogPanel>? Advice = null);

    static readonly Func<DialogPanel> Fight =
        () => new() { Narrator = SELECTED_HERO, Position = MIDDLE, Message = "tutorial.dialogues.hexmap_info_battle_2", Offset = 182 };

    static readonly Dictionary<string, Way> Ways = new()
    {
        ["battle_1"] = new("silverhorn_1", Welcome: () => new() { Narrator = SELECTED_HERO, Position = TOP, Message = "tutorial.dialogues.hexmap" }, Advice: Fight),
        ["battle_2"] = new("silverhorn_5_1", Advice: Fight),
        ["battle_3"] = new("silverhorn_5_3", "silverhorn_6_2", "HexMapCoin",
            () => new() { Narrator = DEFAULT, Position = MIDDLE, Message = "tutorial.dialogues.hexmap_coin", Offset = -300 }, Fight),
        ["battle_4"] = new("silverhorn_5_4", "greenhorn_empty_1", "HexMapGems"),
    };

    Way _way = Ways["battle_1"];
    HexMapPanel? _map;

    public override void Begin(IOnboarding onboarding, HexScene scene)
    {
        (_way, _map) = (Ways[onboarding.Name], scene.Map);
        Analytics.Send("HexMapMessage");
        var isPastFind = _way.Find.Length > 0 && (_map.HexMapState!.LastHex == _way.Find || _map.HexMapState.LastHex == _way.Battle);
        Say(isPastFind ? null : _way.Welcome);
        _map.HighlightHex(isPastFind || _way.Find.Length == 0 ? _way.Battle : _way.Find);
    }

    public override void End()
    {
        Dialogs.EndDialog().Forget();
        _map?.HighlightNone(activeOnboarding: false);
        _map = null;
    }

    public override void HexClicked(string hexName)
    {
        if (hexName == _way.Find)
        {
            Analytics.Send(_way.FindStep);
            Say(null);
            _map?.HighlightHex(_way.Battle);
        }
        else if (hexName == _way.Battle)
        {
            Analytics.Send("HexMapFightWindow");
            Say(_way.Advice);
            _map?.HighlightEngageButton();
        }
    }

    /// <summary>Without words, only what is pointed at can be clicked.</summary>
    void Say(Func<DialogPanel>? words) => (words == null ? Dialogs.BeginClearBlocker() : Dialogs.BeginDialog(words())).Forget();

    public override bool StartBattle(string mapId, Difficulty difficulty, string hexName)
    {
        navigation.StartTutorialHexBattle(new() { HexMapId = mapId, HexTileName = hexName, MapDifficulty = difficulty });
        return true;
    }
}
