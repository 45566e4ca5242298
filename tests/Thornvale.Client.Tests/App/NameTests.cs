using Thornvale.Client.Services.Players;

namespace Thornvale.Client.Tests.App;

public sealed class NameTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_name_is_asked_for_until_the_server_accepts_it()
    {
        var commander = _game.App.Get<CommanderService>();
        var window = new InputFieldWindow(_game.Windows, _game.App.Get<ToastManager2>(), commander.GetPlayerName())
        {
            HeaderIds = "enter_nickname.nickname.header", MinCharactersLimit = 3, MaxCharactersLimit = 12,
            Check = name => _game.App.Get<NameValidationService>().CommanderValidateName(name),
        };
        async Task Rename()
        {
            if (await window.Ask() is { } name) await commander.ChangeName(name);
        }
        _game.Do(() => Rename().Forget());
        _game.Run(1);
        void Try(string name)
        {
            _game.Do(() => _game.Game.Input.Text(name)); // in place of the old one
            _game.Click("Confirm");
            _game.Run(1);
        }
        Try("ab");
        Assert.Contains("A little longer, please.", _game.Texts());
        Try("Mr. Admin");
        _game.Until(() => _game.Texts().Contains("Nobody may bear this name."));
        Try("Bramble");
        _game.Until(() => commander.GetPlayerName() == "Bramble");
    }

    [Fact]
    public void Only_the_player_gives_up_what_he_has_written_and_then_it_is_not_kept()
    {
        var saved = new List<string>();
        var window = new InputFieldWindow(_game.Windows, _game.App.Get<ToastManager2>(), "")
        {
            HeaderIds = "enter_nickname.nickname.header",
            Check = async _ =>
            {
                await _game.Game.Loop.Delay(2);
                return new(true);
            },
            Save = words =>
            {
                saved.Add(words);
                return Task.FromResult(Result.Ok);
            },
        };
        _game.Do(() => window.Ask().Forget());
        _game.Run(1);
        _game.Do(() => _game.Game.Input.Text("Bramble"));
        _game.Do(_game.Windows.DefaultClose); // a click beside it
        _game.Run(1);
        _game.Click("Confirm");
        _game.Do(_game.Game.Input.GoBack);
        _game.Run(3);
        Assert.Equal((null, 0), (_game.Windows.TopModel, saved.Count));
    }

    [Fact]
    public void Whoever_presses_Enter_and_then_the_button_has_said_it_once()
    {
        var saved = 0;
        var window = new InputFieldWindow(_game.Windows, _game.App.Get<ToastManager2>(), "Bramble")
        {
            HeaderIds = "enter_nickname.nickname.header", MaxCharactersLimit = 12,
            Save = async _ =>
            {
                saved++;
                await _game.Game.Loop.Delay(2);
                return Result.Ok;
            },
        };
        _game.Do(() => window.Ask().Forget());
        _game.Run(1);
        _game.Do(() => _game.Game.Input.KeyDown(new(Key.Enter)));
        _game.Click("Confirm");
        _game.Run(3);
        Assert.Equal((null, 1), (_game.Windows.TopModel, saved));
    }
}
