namespace Quillo.Server.Api.Shop;

/// <summary>What a sale gives.</summary>
/// <param name="Pack">The product that is on sale.</param>
/// <param name="Data">Three numbers; what they mean depends on the type.</param>
internal sealed record GemSale(string Type, uint Pack, int[] Data, int Style);
