using Thornvale.Core.Shared;

namespace Thornvale.Client.Contracts.Localization;

/// <summary>Asks the server for the texts of a language and shows the game in it.</summary>
public interface ITranslationsService
{
    Task<Result> GetTranslations(string language, CancellationToken token = default);
}
