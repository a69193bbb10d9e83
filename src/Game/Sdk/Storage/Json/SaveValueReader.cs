using System.Text.Json;

namespace Quillo.Game.Sdk.Storage;

internal delegate T SaveValueReader<out T>(ref Utf8JsonReader reader);
