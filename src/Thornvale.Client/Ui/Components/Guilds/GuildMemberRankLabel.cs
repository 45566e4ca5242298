using SkiaSharp;

namespace Thornvale.Client.Ui.Components;

/// <summary>A member's title in the colour of his rank.</summary>
public sealed class GuildMemberRankLabel : Component
{
    [SceneField] Text _text = null!;
    [SceneField] LocalizableText _title = null!;
    /// <summary>In the order of the ranks. One without a colour is not shown.</summary>
    [SceneField] SKColor[] _colors = [];

    public Align Align { get; set; } = Align.Left;

    public void Setup(GuildMemberRank rank, Gender gender)
    {
        var isKnown = (int)rank < _colors.Length;
        Object.SetActive(isKnown);
        if (!isKnown) return;
        (_text.Color, _text.Align) = (_colors[(int)rank], Align);
        _title.IDS = LocalizationHelper.GetGuildRankLabel(rank, gender);
    }
}
