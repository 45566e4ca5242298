namespace Thornvale.Client.Ui.Navigation;

/// <summary>Who is asked first when the player goes back: the highest.</summary>
public static class BackButtonPriority
{
    public const int SYSTEM_BACK = -1;
    public const int FULLSCREEN_PANEL = 500;
    public const int FULLSCREEN_NOTIFICATION = 1000;
    public const int WINDOW_STACK = 3000;
    public const int PROCESSING = 5000;
}
