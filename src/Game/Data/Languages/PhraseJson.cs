using System.Text.Json.Serialization;

namespace Quillo.Game.Data.Languages;

[JsonSerializable(typeof(PhraseTable))]
public sealed partial class PhraseJson : JsonSerializerContext;
