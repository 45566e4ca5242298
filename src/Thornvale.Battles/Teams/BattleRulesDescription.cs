using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Core.Model.Config;

namespace Thornvale.Battles.Teams;

/// <summary>What each of the three stars asks for, and which ones the player has.</summary>
public sealed class BattleRulesDescription : Component
{
    [SceneField] List<Image> _stars = null!;
    [SceneField] LocalizableText _second = null!, _third = null!;
    [SceneField] Sprite _filledStar = null!, _emptyStar = null!;

    public void Setup(BattleConfig battle, int stars)
    {
        foreach (var (i, star) in _stars.Index()) star.Sprite = i < stars ? _filledStar : _emptyStar;
        _second.SetParameters([battle.StarTime2.ToDigitalTimer()]);
        _third.SetParameters([battle.StarTime3.ToDigitalTimer()]);
    }
}
