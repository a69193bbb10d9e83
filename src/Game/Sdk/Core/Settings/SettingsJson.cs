using System.Text.Json.Serialization;

namespace Quillo.Game.Sdk.Core.Settings;

/// <summary>How the settings are read. A name that nobody knows is a mistake.</summary>
[JsonSourceGenerationOptions(
    RespectNullableAnnotations = true,
    UseStringEnumConverter = true,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow)]
[JsonSerializable(typeof(ConfigurationController))]
[JsonSerializable(typeof(AppInfo))]
[JsonSerializable(typeof(DebugConfigController))]
public sealed partial class SettingsJson : JsonSerializerContext;
