using System.Text.Json;
using Quillo.Game.Sdk.Storage.Json;
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>
/// An amount kept as two numbers, split anew at random whenever it changes, so that it is not found by looking
/// for it in memory.
/// </summary>
public abstract class SplitAmount : StorageBase
{
    private const int Scale = 8;

    // Up to here a float holds every whole number.
    private const int LargestExact = 1 << 24;

    private float _scaled;
    private int _whole;

    public int GetValue() => (int)Math.Round((double)_scaled * Scale + _whole);

    public void SetValue(int value)
    {
        if (value == GetValue())
            return;
        value = Math.Max(value, 0);
        _whole = (int)Random.Shared.NextInt64(Math.Max(0, value - LargestExact), value + 1L);
        _scaled = (float)(value - _whole) / Scale;
        CountChanges(1, SaveRequests.Save);
    }

    /// <summary>Keeps the amount: a reset of the save has never taken it away.</summary>
    public override void Clear()
    {
    }

    internal override void Write(SaveWriter writer)
    {
        writer.Member("_vc0"u8, _scaled);
        writer.Member("_vc1"u8, _whole);
    }

    internal override void Read(string member, ref Utf8JsonReader reader)
    {
        switch (member)
        {
            case "_vc0": _scaled = reader.GetSingle(); break;
            case "_vc1": _whole = reader.GetInt32(); break;
            default: reader.Skip(); break;
        }
    }
}
