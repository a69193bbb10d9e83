using System.Text.Json;
using System.Text.Json.Serialization;
using Quillo.Engine.Preferences;

namespace Quillo.Bench;

/// <summary>Lets the JSON library write floats as the save does.</summary>
internal sealed class FloatWithPoint : JsonConverter<float>
{
    public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetSingle();

    public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options) => writer.WriteFloatValue(value);
}
