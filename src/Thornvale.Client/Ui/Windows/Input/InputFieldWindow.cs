using System.Text;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Asks the player for a name or a line of text.</summary>
public sealed class InputFieldWindow(WindowStack windowStack, ToastManager2 toasts, string text) : IQuestion<string>
{
    /// <summary>Keys.</summary>
    public required string HeaderIds { get; init; }
    public string DescriptionIds { get; init; } = "";
    public IReadOnlyList<string> DescriptionIdsParams { get; init; } = [];
    public string ConfirmIds { get; init; } = "global.buttons.confirm";
    /// <summary>About whom it is, if about anybody, and what he is.</summary>
    public (ProfileInfo Profile, string Note)? Subject { get; init; }
    /// <summary>0 for any length.</summary>
    public int MaxCharactersLimit { get; init; } = 64;
    public int MinCharactersLimit { get; init; }
    /// <summary>Which characters can be typed at all.</summary>
    public Func<Rune, bool>? CharacterValidation { get; init; }
    /// <summary>Has the server say whether a name may be used.</summary>
    public Func<string, Task<Result<bool>>>? Check { get; init; }
    /// <summary>Keeps the text. Refused, the window stays open with what was typed.</summary>
    public Func<string, Task<Result>>? Save { get; init; }

    readonly string _before = text;
    public string InputString { get; set; } = text;
    /// <summary>The player has written nothing that could be lost.</summary>
    public bool IsUnchanged => InputString == _before;
    public bool IsLongEnough => InputString.Trim().Length >= MinCharactersLimit;

    /// <returns>Nothing when the player has changed his mind.</returns>
    public Task<string?> Ask() => windowStack.Ask(this);

    public Task Cancel() => windowStack.Close(this);

    public async Task<Result> Confirm()
    {
        InputString = InputString.Trim();
        var problem = !IsLongEnough ? InputString.Length > 0 && IsUnchanged ? "unmentionable_player_name_unchanged.toast" : "unmentionable_player_name_to_short.toast"
            : Check == null ? null
            : await Check(InputString) switch
            {
                { Success: false } => "unmentionable_player_name_unknown.toast",
                { Data: false } => "unmentionable_player_name_censored.toast",
                _ => null,
            };
        if (windowStack.TopModel != this) return Result.Ok; // the player has changed his mind meanwhile
        if (problem != null)
        {
            toasts.Show(new Toast { Description = problem });
            return Result.Ok;
        }
        if (Save != null && await Save(InputString) is { Success: false } refused) return refused;
        await windowStack.Answer(this, InputString);
        return Result.Ok;
    }
}
