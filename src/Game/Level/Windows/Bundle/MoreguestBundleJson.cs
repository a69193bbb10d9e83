using System.Text.Json.Serialization;

namespace Quillo.Game.Level.Windows.Bundle;

[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true)]
[JsonSerializable(typeof(MoreguestBundleTables))]
public sealed partial class MoreguestBundleJson : JsonSerializerContext;
