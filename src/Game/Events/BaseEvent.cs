namespace Quillo.Game.Events;

/// <summary>Something that happened, told to whoever listens for its type.</summary>
public class BaseEvent(string type, params object[] datas)
{
    public string Type { get; } = type;

    public IReadOnlyList<object> Datas { get; } = datas;
}
