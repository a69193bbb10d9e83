namespace Quillo.Game.Sdk.Plugins.Records;

/// <summary>How a plug-in names the kinds of products; the till of the game has its own numbers for them.</summary>
public enum ProductType
{
    None = 0,
    Subscript = 1,
    Consume = 2,
    Unknown = 3,
}
