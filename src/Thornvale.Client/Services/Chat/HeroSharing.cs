using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Services.Chat;

/// <summary>Shows a hero to others, and leads to where they see him.</summary>
public sealed class HeroSharing(Func<Creature?, SelectChatChannelWindow> createChoice, WindowStack windows, ApplicationNavigation navigation)
{
    public async Task Share(Creature hero)
    {
        var choice = createChoice(hero);
        if (await windows.Ask(choice)) navigation.OpenStandaloneChat(new() { ChannelType = choice.Channel, Language = choice.Language, Channel = choice.Room });
    }
}
