using Thornvale.Client.Contracts.Chat;

namespace Thornvale.Social.Chat;

/// <summary>Lays the chat over a battle, and takes it away again: when the player goes back, or when the game leads him elsewhere.</summary>
public sealed class ChatPanelOverlay(ChatMainPanel panel, ConditionalPanelManager layer, BackButtonManager backButton) : IChatOverlay
{
    /// <summary>Above screens, below windows.</summary>
    const int Priority = 1100;

    IDisposable? _open;

    public bool IsOpen => _open != null;

    public void OpenOverlay()
    {
        if (IsOpen) return;
        var (back, feature) = (backButton.RegisterHandler(BackAction, Priority), backButton.GetActiveFeature());
        backButton.ActiveFeatureChanged += Leave;
        _open = new GenericDisposable(() =>
        {
            back.Dispose();
            backButton.ActiveFeatureChanged -= Leave;
        });
        panel.IsOverBattle = true;
        layer.ShowOverlay(panel).Forget();

        void Leave(string? to, object? parameters)
        {
            if (to != feature) Hide().Forget();
        }
    }

    public void CloseOverlay() => backButton.BackButtonClicked();

    bool BackAction()
    {
        Hide().Forget();
        return true;
    }

    async Task Hide()
    {
        _open?.Dispose();
        _open = null;
        await layer.HideOverlay(panel);
        if (!IsOpen) panel.IsOverBattle = false;
    }
}
