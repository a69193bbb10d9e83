/*
 * Reads one value; the reader comes by ref so that the caller's own reader moves on, which Func
 * could not express.
 */
using System.Text.Json;

namespace Quillo.Game.Sdk.Storage.Json;

internal delegate T SaveValueReader<out T>(ref Utf8JsonReader reader);
