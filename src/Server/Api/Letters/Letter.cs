namespace Quillo.Server.Api.Letters;

/// <summary>A letter from the street.</summary>
/// <param name="Id">Its name.</param>
/// <param name="Day">It arrives that many days after the player.</param>
/// <param name="Picture">One of the game's postcards.</param>
/// <param name="Rewards">Amounts by the names of the game's reward table.</param>
/// <param name="Texts">A title and a message for each language.</param>
/// <param name="Pops">Whether it opens by itself.</param>
internal sealed record Letter(
    string Id, int Day, string Picture, IReadOnlyDictionary<string, uint> Rewards, IReadOnlyDictionary<string, string[]> Texts, bool Pops = false);
