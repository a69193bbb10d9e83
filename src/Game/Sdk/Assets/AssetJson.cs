using System.Text.Json.Serialization;
using Quillo.Game.Sdk.Assets.Manifest;
using Quillo.Game.Sdk.Assets.Settings;
using Quillo.Game.Sdk.Assets.Settings.Layouts;

namespace Quillo.Game.Sdk.Assets;

/// <summary>How manifests and the settings of the bundles are read and written.</summary>
[JsonSourceGenerationOptions(RespectNullableAnnotations = true)]
[JsonSerializable(typeof(VersionInfo))]
[JsonSerializable(typeof(AssetConfigController))]
[JsonSerializable(typeof(ResPublicLibraryController))]
[JsonSerializable(typeof(HomeRoomConfigController))]
[JsonSerializable(typeof(CookingGameConfigController))]
internal sealed partial class AssetJson : JsonSerializerContext;
