using Thornvale.Core.Model.State;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Prizes side by side, each of which can be clicked.</summary>
public sealed class PrizeList : Component
{
    const float Pause = .4f;

    [SceneField] SceneObject _prizeContainer = null!;
    [SceneField] Template _prize = null!;
    readonly List<PrizeItem> _prizes = [];
    Pool<PrizeItem>? _prizePool;

    public void SetPrizeList(IEnumerable<RewardItem> missionPrizes, Action<RewardItem>? onClickAction = null)
    {
        Clear();
        _prizePool ??= new(_prize, Object);
        foreach (var reward in missionPrizes)
        {
            var prize = _prizePool.Take(_prizeContainer);
            prize.SetPrize(reward, onClickAction);
            _prizes.Add(prize);
        }
    }

    /// <summary>They appear one after the other.</summary>
    public void Reveal()
    {
        foreach (var (i, prize) in _prizes.Index()) prize.Appear().Delay(i * Pause);
    }

    public void Clear()
    {
        foreach (var prize in _prizes)
        {
            prize.Clear();
            _prizePool!.Return(prize);
        }
        _prizes.Clear();
    }
}
