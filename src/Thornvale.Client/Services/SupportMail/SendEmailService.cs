using System.Globalization;
using System.Runtime.InteropServices;
using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Services.SupportMail;

/// <summary>Lets the player write to the support, with all that it needs to find him.</summary>
public sealed class SendEmailService(UserAccount userAccount, LocalizationManager localizationManager, ISystemLinks system, TimeProvider time)
{
    /// <param name="trouble">What has happened, as the game says it.</param>
    public void SendEmail(string trouble = "")
    {
        var body = trouble == "" ? GenerateBody() : $"{GenerateBody()}\r\n{trouble}";
        system.Open(new($"mailto:{Support.EMAIL}?subject={Support.MyEscapeURL(Support.SUBJECT)}&body={Support.MyEscapeURL(body)}"));
    }

    public string GenerateBody() => string.Join("\r\n",
        "----DO NOT DELETE----",
        $"Time: {time.GetLocalNow().ToString("dd/MM/yyyy hh:mm:ss", CultureInfo.CurrentCulture)} {time.LocalTimeZone.StandardName}",
        $"Version: {BuildVersion.FormattedVersion}",
        $"Player ID: {userAccount.UserId.ToString(CultureInfo.InvariantCulture)}",
        $"Device: PC {RuntimeInformation.OSArchitecture}",
        $"System:{RuntimeInformation.OSDescription}",
        $"System Language: {SystemLanguage(CultureInfo.InstalledUICulture)}",
        $"Language: {localizationManager.CurrentLanguage}",
        "---------------------");

    static string SystemLanguage(CultureInfo culture) =>
        culture.IsNeutralCulture || culture.Parent.Name == "" ? culture.EnglishName : SystemLanguage(culture.Parent);
}

public sealed class SupportMailInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services) => services.Single<SendEmailService>();
}
