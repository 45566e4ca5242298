using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Panels;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>A word about a place on a map, when the player clicks it for the first time.</summary>
public sealed class HexTileLesson(Gamestate gamestate, GameConfig config, OnboardingService service)
    : Lesson("hex_tile", DefaultAction.LOBBY, ApplicationFeatures.HEX_MAP)
{
    /// <summary>What is said of which places.</summary>
    static readonly Dictionary<string, string> Words = new()
    {
        [TileTags.Crossroads] = "tutorial.dialogues.crossroads",
        [TileTags.Awakening] = "tutorial.dialogues.awakening",
        [TileTags.UnlockDungeon1] = "tutorial.dialogues.unlockdungeon1",
    };

    string _mapId = "", _hex = "", _tag = "";

    public override string AnalyticName => $"{Name}_{_tag}".ToLowerInvariant();
    public override (string Feature, object? Parameters) Start =>
        (ApplicationFeatures.HEX_MAP, new HexSceneParameters(_mapId, gamestate.GameProperties.CurrentDifficulty));
    public override DialogPanel HexMapMessage => new() { Message = Words[_tag], Offset = 200 };

    public override bool IsDueAt(string mapId, string hexName)
    {
        var tag = gamestate.OnBoardProgress.HexesTutorialShown.Contains(hexName) ? null
            : config.HexMapsConfig.GetHexMapConfig(mapId)?.GetHexTileConfig(hexName)?.Tags?.FirstOrDefault(Words.ContainsKey);
        if (tag == null) return false;
        (_mapId, _hex, _tag) = (mapId, hexName, tag);
        return true;
    }

    public override string? Begin()
    {
        service.HexOnboardingShown(_hex).Forget();
        return base.Begin();
    }
}
