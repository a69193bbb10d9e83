namespace Quillo.Game.Sdk.Storage.Model;

/// <summary>
/// Makes a class a record of the save. It declares one property a line, in the order in which they are saved:
/// <code>
/// [SaveRecord]
/// public sealed partial class StorageCookSale
/// {
///     [ForcesSave] public partial int BuyCount { get; set; }
///     public partial long LastPopTime { get; set; } // ms
///     public partial StorageDictionary&lt;string, bool&gt; Seen { get; }
/// }
/// </code>
/// The rest is made when the game is built: setters that count changes, new containers and records, the reset and
/// the JSON form. The comment at a line's end becomes the property's documentation.
/// </summary>
/// <remarks>
/// Players have saves with the names as they are, misspelt ones too: a property that is renamed keeps its old name
/// with <see cref="SavedAsAttribute"/>.
/// </remarks>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SaveRecordAttribute : Attribute;
