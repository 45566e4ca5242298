using Thornvale.Client.Services.Players;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Another player in short: who he is, his five best heroes, and when he was last here. Of a member the guild knows more.</summary>
public sealed class UserInfoWindow(WindowStack windowStack, UserDetailsService userDetails, int userId)
    : SelectableModelBase, IChanges, IQuestion<UserInfoWindow.Result>
{
    public enum Result { DEFAULT, KICK }

    public event Action? OnChange;

    /// <summary>Tells about one of his heroes. Each screen that shows players reports that under its own name.</summary>
    public required Func<SimpleHero, Task> OpenHeroWindow { get; init; }
    /// <summary>What he has done for the guild today.</summary>
    public MemberDay? Day { get; init; }
    public bool CanBeKicked { get; init; }
    /// <summary>Leads to the presents for him. Nothing where there are none.</summary>
    public Action? GoToGifts { get; init; }

    public UserDetails UserDetails { get; private set; } = userDetails.GetUserDetails(userId, UserDetails.Sections.BaseInfo, UserDetails.Sections.Top5Heroes);
    public bool IsLoaded => UserDetails.Top5Heroes is { Power: >= 0 };

    public override void Selected()
    {
        userDetails.OnUserDetailsUpdated += Update;
        DisposeOnDeselect(new GenericDisposable(() => userDetails.OnUserDetailsUpdated -= Update));
    }

    public Task Close() => windowStack.Close(this);

    public async Task SendGift()
    {
        await Close();
        GoToGifts?.Invoke();
    }

    public Task Kick() => windowStack.Answer(this, Result.KICK);

    void Update(int id, UserDetails details)
    {
        if (id != userId) return;
        UserDetails = details;
        OnChange?.Invoke();
    }
}

/// <param name="CheckIns">Shields, up to two.</param>
/// <param name="BossName">The titan with its stars, in the player's language.</param>
/// <param name="Fights">Those against this titan.</param>
public sealed record MemberDay(int CheckIns, string BossName, int Fights, long DamageOverall, long LastActivityTimestamp, bool IsOnline);
