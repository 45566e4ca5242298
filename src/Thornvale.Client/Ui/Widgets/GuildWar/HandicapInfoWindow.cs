using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Explains how a squad tires that is attacked again and again.</summary>
public sealed class HandicapInfoWindow(WindowStack windowStack, int handicapLevel)
{
    public const int Levels = 3;

    public int HandicapLevel { get; } = Math.Min(handicapLevel, Levels);

    public Task Close() => windowStack.Close(this);
}
