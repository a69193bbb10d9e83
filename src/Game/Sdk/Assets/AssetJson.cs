using System.Text.Json.Serialization;

namespace Quillo.Game.Sdk.Assets;

/// <summary>How manifests and the settings of the bundles are read and written.</summary>
[JsonSourceGenerationOptions(RespectNullableAnnotations = true)]
[JsonSerializable(typeof(VersionInfo))]
[JsonSerializable(typeof(AssetConfigController))]
internal sealed partial class AssetJson : JsonSerializerContext;
